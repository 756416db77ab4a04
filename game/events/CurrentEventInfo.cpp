#include "game/events/CurrentEventInfo.h"

#include "engine/fields/Json.h"
#include "game/data/tables/EventQuestData.h"
#include "game/events/games/LotteryBoxRules.h"

#include <fmt/ranges.h>

bool CurrentEventInfo::hasQuests() const {
    using enum Event_Game_Type;
    return isBoard() || type() == MagicPot || type() == GachaPong || type() == Bingo || type() == LotteryBox;
}

EventQuestElement& CurrentEventInfo::addQuest(const CSVData::EventQuestData& row, int conditionId, int count,
                                              bool isRewarded) {
    EventQuestElement& quest = *eventQuestList.emplace_back(std::make_unique<EventQuestElement>());
    quest.Init(row.id, count, row.quest_clear_count, row.quest_type, conditionId, isRewarded);
    quest.eventId = id();
    quest.isOn = true;
    return quest;
}

static std::vector<std::string> questEntries(const CurrentEventInfo& event) {
    std::vector<std::string> entries;
    for (auto& quest : event.eventQuestList)
        entries.push_back(fmt::format("{}_{}_{}", quest->QuestId(), quest->Count(), int(quest->IsRewardComplete())));
    return entries;
}

static std::vector<std::string> pairEntries(const std::map<int, int>& pairs) {
    std::vector<std::string> entries;
    for (auto [key, value] : pairs) entries.push_back(fmt::format("{}_{}", key, value));
    return entries;
}

/// Without entries the text stays as it is.
static void writeEntries(std::string& text, const std::vector<std::string>& entries) {
    if (!entries.empty()) text = fmt::format("{}", fmt::join(entries, ";"));
}

static void writeBingo(CurrentEventInfo& event) {
    auto& bingo = event.record<DataObject::EventTypeBingoData>();
    bingo.bingoQuestInfoList = questEntries(event);
    bingo.bingoRewardGetInfoList = pairEntries(event.bingoRewardCheckDic);
    bingo.bingoQuestBigIntList.clear();
    for (auto& quest : event.eventQuestList)
        if (quest->BigIntMaxCount() > 0)
            bingo.bingoQuestBigIntList.push_back(
                fmt::format("{}_{}", quest->QuestId(), quest->BigIntMaxCount().toText()));
    bingo.bingoLineCheckList.clear();
    auto& grid = event.bingoLineChecker;
    for (size_t row = 0; row < grid.size(); row++)
        for (size_t column = 0; column < grid.size(); column++)
            bingo.bingoLineCheckList.push_back(fmt::format("{}_{}_{}", row, column, grid[row][column]));
}

void CurrentEventInfo::writeRecord() {
    using enum Event_Game_Type;
    if (type() == Bingo) return writeBingo(*this);
    if (hasQuests()) localEventData->questInfoList = questEntries(*this);

    bool countsDuplicates = isBoard() || type() == MatchCard || type() == GachaPong;
    writeEntries(localEventData->rewardGetInfo, countsDuplicates ? pairEntries(duplicateCheckDic) : rewardGetInfoList);
    if (isBoard()) {
        std::string& stars = record<DataObject::EventTypeAdvantureData>().fixedRewardGetInfo;
        stars.clear();
        writeEntries(stars, rewardGetInfoList);
    }
    if (type() == LotteryBox && id() == LotteryBoxRules::catchRewardEvent)
        writeEntries(record<DataObject::EventTypeLotteryBoxData>().limitedRewardGetInfo,
                     pairEntries(duplicateCheckDic));
}

std::string CurrentEventInfo::recordJson() const {
    using namespace DataObject;
    switch (type()) {
    case Event_Game_Type::GameBoard:
    case Event_Game_Type::Monopoly: return toJson(record<EventTypeAdvantureData>());
    case Event_Game_Type::MatchCard: return toJson(record<EventTypeMatchCardData>());
    case Event_Game_Type::GachaPong: return toJson(record<EventTypeGachaPongData>());
    case Event_Game_Type::Bingo: return toJson(record<EventTypeBingoData>());
    case Event_Game_Type::ShootingStar: return toJson(record<EventTypeShootingStarData>());
    case Event_Game_Type::LotteryBox: return toJson(record<EventTypeLotteryBoxData>());
    case Event_Game_Type::Factory: return toJson(record<EventTypeFactoryData>());
    default: return toJson(*localEventData);
    }
}
