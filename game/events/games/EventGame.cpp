/*
 * Finds the rules object for a kind of event and does the common reading and writing of its
 * record. Games enter themselves in a map when constructed, and `of` looks them up there. On
 * begin, texts become lists and counts in the running event; writeRecord turns them back.
 */
#include "game/events/games/EventGame.h"

#include "game/events/EventWords.h"
#include "game/items/InventoryController.h"
#include "game/travelers/GuestLetters.h"

#include <fmt/ranges.h>

// Game objects are static and live in several files, whose order of construction isn't fixed. A
// map inside a function exists by the time the first of them asks.
static std::map<Event_Game_Type, const EventGame*>& knownGames() {
    static std::map<Event_Game_Type, const EventGame*> games;
    return games;
}

EventGame::EventGame(Event_Game_Type type, bool hasQuests)
    : _hasQuests(hasQuests) {
    knownGames()[type] = this;
}

const EventGame& EventGame::of(Event_Game_Type type) {
    static const struct Season : EventGame {
        Season()
            : EventGame(Event_Game_Type::Token) {}
    } season;
    auto game = knownGames().find(type);
    // A kind that no game has claimed is treated as a season.
    return game == knownGames().end() ? season : *game->second;
}

void EventGame::begin(CurrentEventInfo& event) const {
    event.rewardGetInfoList = Events::entriesOf(event.localEventData->rewardGetInfo);
}

/// Without entries the text stays as it is.
static void writeEntries(std::string& text, const std::vector<std::string>& entries) {
    if (!entries.empty()) text = fmt::format("{}", fmt::join(entries, ";"));
}

void EventGame::writeRecord(CurrentEventInfo& event) const {
    if (_hasQuests) event.localEventData->questInfoList = event.questEntries();
    writeEntries(event.localEventData->rewardGetInfo, event.rewardGetInfoList);
}

/// A letter, or its pieces, that the server knows to have been given and the device has lost comes back. Other things
/// may have been used or sold.
void EventGame::readGiven(CurrentEventInfo& event, const std::string& text) {
    event.duplicateCheckDic.clear();
    for (const std::string& entry : Events::entriesOf(text)) {
        auto numbers = Events::numbersOf(entry, 2);
        if (numbers.empty()) continue;
        int itemId = numbers[0], given = numbers[1], held = InventoryController::Instance()->GetItemCount(itemId);
        // The higher number wins. For "812_3" with 1 held, 3 is noted, and if 812 is a letter
        // still of use, 2 come back.
        event.duplicateCheckDic[itemId] = std::max(given, held);
        int letter = Events::letterOf(event.id(), itemId);
        if (letter != 0 && given > held && GuestLetters::useOf(letter) != LetterUse::Nothing)
            Events::changeItem(itemId, given - held);
    }
}

void EventGame::writeGiven(const CurrentEventInfo& event, std::string& text) {
    std::vector<std::string> entries;
    for (auto [reward, count] : event.duplicateCheckDic) entries.push_back(fmt::format("{}_{}", reward, count));
    writeEntries(text, entries);
}
