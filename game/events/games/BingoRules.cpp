/*
 * Runs the bingo board of an event: it restores or deals quests, marks cells, finds whole lines
 * and hands out the boxes for progress. BingoGame moves the state between the saved record and
 * CurrentEventInfo, where the quests, the grid and the box states live while the event runs.
 * Clearing a cell may complete lines; each line counted for the first time brings one piece of the
 * event's main material, and that material is what opens the boxes. Quests and grid cells share
 * the slot number, so both have to be changed together.
 */
#include "game/events/games/BingoRules.h"

#include "engine/fields/Text.h"
#include "game/data/tables/EventBingoProgressRewardData.h"
#include "game/data/tables/EventBingoQuestData.h"
#include "game/data/tables/EventBingoSlotData.h"
#include "game/data/tables/ItemData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/Lists.h"
#include "game/rewards/Rewards.h"
#include "game/state/records/Amount.h"

#include <cmath>

using BingoRecord = DataObject::EventTypeBingoData;
using BingoQuest = CSVData::EventBingoQuestData;

static Found<CurrentEventInfo> bingo(int eventId) { return Events::running(eventId, Event_Game_Type::Bingo); }

static void clearGrid(CurrentEventInfo& event) {
    // 16 quests make a grid of 4 by 4, with 0 in each cell.
    auto side = size_t(std::sqrt(float(event.eventData->quest_count)));
    event.bingoLineChecker.assign(side, std::vector<int>(side));
}

static Found<int> cellOf(CurrentEventInfo& event, int slotNum) {
    // In a grid of 4 by 4, slot 6 is row 1, column 2. A negative slot turns into a huge number and
    // yields null like one past the end.
    size_t side = event.bingoLineChecker.size(), slot = size_t(slotNum);
    return slot < side * side ? &event.bingoLineChecker[slot / side][slot % side] : nullptr;
}

static CSVData::Rows<BingoQuest> questsFor(int eventId, int slotNum) {
    // Slots count from 0 here and from 1 in the table. The slot's grade decides which quests may
    // be drawn; without a row there are none.
    auto slot = Events::tables().GetEventBingoSlotData(eventId, slotNum + 1);
    return slot ? Events::tables().GetAllPossibleEventBingoQuestDatas(eventId, slot->grade)
                : CSVData::Rows<BingoQuest>();
}

/// False when there is none, or one that can't be read.
static bool restoreBoard(CurrentEventInfo& event) {
    auto& record = event.record<BingoRecord>();
    // A saved board of another size than the event now asks for is not used, and begin deals a new
    // one.
    if (int(record.bingoQuestInfoList.size()) != event.eventData->quest_count || record.bingoLineCheckList.empty())
        return false;
    for (const std::string& entry : record.bingoQuestInfoList) {
        auto saved = Events::numbersOf(entry, 3);
        auto row = saved.empty() ? nullptr : Events::tables().GetEventBingoQuestData(saved[0]);
        // Quests added before this point do no harm, as dealing clears the list before it fills
        // it.
        if (!row) return false;
        event.addQuest(*row, row->quest_condition_value, saved[1], saved[2] == 1).InitEventQuestElement(-1);
    }
    // Amounts are kept in a list of their own and matched by quest id, so this needs the quests
    // added above.
    for (const std::string& entry : record.bingoQuestBigIntList)
        for (auto parts = engine::split(entry, '_'); auto& quest : event.eventQuestList)
            if (parts.size() == 2 && quest->QuestId() == Events::numberOf(parts[0]))
                quest->InitEventQuestElement(DataObject::amountOf(parts[1]));
    clearGrid(event);
    auto& grid = event.bingoLineChecker;
    for (const std::string& entry : record.bingoLineCheckList) {
        auto cell = Events::numbersOf(entry, 3);
        // Entries outside the grid are skipped, and their cells keep the 0 from clearGrid.
        if (!cell.empty() && size_t(cell[0]) < grid.size() && size_t(cell[1]) < grid.size())
            grid[size_t(cell[0])][size_t(cell[1])] = cell[2];
    }
    return true;
}

static const struct BingoGame : EventGame {
    BingoGame()
        : EventGame(Event_Game_Type::Bingo, true) {}

    /// Reads boxes and board, or deals one.
    void begin(CurrentEventInfo& event) const override {
        auto& record = event.record<BingoRecord>();
        if (record.currentBingoStage == "-1") record.currentBingoStage = "0";
        // Every box gets a 0 first, so that boxes missing from the record are known as not taken.
        for (auto* box : Events::tables().GetEventBingoProgressRewardDatas(event.id()))
            event.bingoRewardCheckDic[box->slot_Idx] = 0;
        for (const std::string& entry : record.bingoRewardGetInfoList)
            if (auto box = Events::numbersOf(entry, 2); !box.empty()) event.bingoRewardCheckDic[box[0]] = box[1];

        // A restored board keeps its stage. A dealt one is saved and counted as the next stage,
        // since doUpdate is true.
        if (restoreBoard(event)) return Events::controller()._SetEventQuestRefreshCoolTime(event.id(), false);
        BingoRules::SetNewEventBingoQuest(event.id(), event.eventData->quest_count, true, true);
    }

    void writeRecord(CurrentEventInfo& event) const override {
        auto& record = event.record<BingoRecord>();
        record.bingoQuestInfoList = event.questEntries();
        // The lists are appended to below, so each is emptied first; otherwise every save would
        // double its entries.
        record.bingoRewardGetInfoList.clear();
        for (auto [box, state] : event.bingoRewardCheckDic)
            record.bingoRewardGetInfoList.push_back(fmt::format("{}_{}", box, state));
        record.bingoQuestBigIntList.clear();
        // Only quests with a big amount are written here; restoreBoard leaves the others as they
        // are.
        for (auto& quest : event.eventQuestList)
            if (quest->BigIntMaxCount() > 0)
                record.bingoQuestBigIntList.push_back(
                    fmt::format("{}_{}", quest->QuestId(), quest->BigIntMaxCount().toText()));
        record.bingoLineCheckList.clear();
        auto& grid = event.bingoLineChecker;
        for (size_t row = 0; row < grid.size(); row++)
            for (size_t column = 0; column < grid.size(); column++)
                record.bingoLineCheckList.push_back(fmt::format("{}_{}_{}", row, column, grid[row][column]));
    }

    bool isWaiting(const CurrentEventInfo& event) const override { return BingoRules::_IsCanGetBingoReward(event); }
} bingoGame;

// A quest with condition value -1 is told apart by its type, any other by its condition value
// alone. So after one with value 50, another with 50 counts as a repeat even if its type differs.
static bool repeats(const BingoQuest& quest, const BingoQuest& dealt) {
    return dealt.quest_condition_value == -1 ? quest.quest_type == dealt.quest_type
                                             : quest.quest_condition_value == dealt.quest_condition_value;
}

// Draws the whole deal first and only then replaces the old board, so a slot without any quest
// leaves quests and grid untouched. With doUpdate it also moves on to the next stage, forgets the
// opened lines and saves.
void BingoRules::SetNewEventBingoQuest(int eventId, int slotCnt, bool isFree, bool doUpdate) {
    auto event = bingo(eventId);
    if (!event) return;
    std::vector<BingoQuest*> dealt;
    for (int slot = 0; slot < slotCnt; slot++) {
        // Two copies of the candidates: one is thinned by the quests already dealt, the other
        // stays whole for the fallback.
        auto all = questsFor(eventId, slot), unlike = all;
        for (auto* other : dealt) std::erase_if(unlike, [&](auto* quest) { return repeats(*quest, *other); });
        // Better a quest twice than a cell that can never be cleared.
        auto* quest = Events::draw(unlike.empty() ? all : unlike);
        if (!quest) return;
        dealt.push_back(quest);
    }
    event->eventQuestList.clear();
    for (auto* quest : dealt) event->addQuest(*quest, quest->quest_condition_value, 0, false);
    clearGrid(*event);

    EventController& events = Events::controller();
    // The wait for the next refresh is set on every deal; isFree is passed on to it.
    events._SetEventQuestRefreshCoolTime(eventId, isFree);
    if (doUpdate) {
        UpdateEventBingoLineOpenInfo(eventId, true, -1);
        Events::save(eventId);
    }
    if (auto screen = events.GetConnectedEventUI()) screen->SetQuestSlot();
}

bool BingoRules::SetRefreshEventBingoQuest(int eventId, int slotNum) {
    auto event = bingo(eventId);
    // The cast makes a negative slot too large, so it is refused here as well.
    if (!event || size_t(slotNum) >= event->eventQuestList.size()) return false;
    auto& quests = event->eventQuestList;
    auto others = questsFor(eventId, slotNum);
    // Drops the ids on the board, including the quest being replaced, so the same one cannot come
    // back.
    for (auto& quest : quests) std::erase_if(others, [&](auto* row) { return row->id == quest->QuestId(); });
    auto unlike = others;
    // Prefers quests that do not share a type with one on the board, but only among those with
    // value -1. If that leaves nothing, the wider list is used.
    for (auto& quest : quests)
        std::erase_if(unlike, [&](auto* row) {
            return row->quest_condition_value == -1 && row->quest_type == quest->QuestType();
        });
    auto* row = Events::draw(unlike.empty() ? others : unlike);
    if (!row) return false;
    *cellOf(*event, slotNum) = 0;
    // The new quest is added at the end, swapped into its slot, and the old one then dropped from
    // the end. The other quests keep their slots, which tie them to their cells.
    event->addQuest(*row, row->quest_condition_value, 0, false);
    std::swap(quests[size_t(slotNum)], quests.back());
    quests.pop_back();
    Events::controller()._SetEventQuestRefreshCoolTime(eventId, false);
    Events::save(eventId);
    return true;
}

/// Rows count from 0, then come the columns. The diagonals are 8 and 9, unless a larger board needs those for columns.
static std::vector<int> wholeLines(const std::vector<std::vector<int>>& grid) {
    // On a side of 4 the rows are 0 to 3 and the columns 4 to 7, followed by 8 and 9. On a side of
    // 5 the columns reach 9, so the diagonals become 10 and 11.
    size_t side = grid.size(), diagonals = std::max<size_t>(8, 2 * side);
    std::vector<int> lines;
    // Takes the k-th cell of a line from the given function and stops at the first one not
    // cleared.
    auto check = [&](size_t line, auto cell) {
        for (size_t k = 0; k < side; k++)
            if (cell(k) != BingoRules::clearedCell) return;
        lines.push_back(int(line));
    };
    for (size_t i = 0; i < side; i++) {
        check(i, [&](size_t k) { return grid[i][k]; });
        check(side + i, [&](size_t k) { return grid[k][i]; });
    }
    check(diagonals, [&](size_t k) { return grid[k][k]; });
    check(diagonals + 1, [&](size_t k) { return grid[k][side - 1 - k]; });
    return lines;
}

void BingoRules::UpdateEventBingoPieceState(int eventId, int slotNum, int state) {
    auto event = bingo(eventId);
    auto cell = event ? cellOf(*event, slotNum) : nullptr;
    // A cleared cell is final: later states are ignored, so it cannot score twice.
    if (!cell || *cell == clearedCell) return;
    *cell = state;
    if (state != clearedCell) return;
    int points = 0;
    // Goes through all whole lines, old ones too, but only new ones return true and add a point.
    // On a side of 4, clearing row 0, column 3 can complete row 0 and diagonal 9 at once, for 2
    // points.
    for (int line : wholeLines(event->bingoLineChecker)) points += UpdateEventBingoLineOpenInfo(eventId, false, line);
    // Saved even without a new line, because the cell itself has changed.
    Events::save(eventId);
    if (points == 0) return;
    Events::changeItem(Events::controller().GetEventMainMaterialId(eventId), points);
    Events::controller().UpdateUdataInfo();
}

// Does two jobs. With isReset it raises the stage by 1, empties the list of opened lines and
// returns false. Otherwise it returns whether the line was new to the list, which the caller adds
// up as points.
bool BingoRules::UpdateEventBingoLineOpenInfo(int eventId, bool isReset, int lineNum) {
    auto record = Events::recordOf<BingoRecord>(eventId, Event_Game_Type::Bingo);
    if (!record) return false;
    if (!isReset) return lineNum >= 0 && addOnce(record->bingoLineOpenList, lineNum);
    Events::addTo(record->currentBingoStage, 1);
    record->bingoLineOpenList.clear();
    return false;
}

int BingoRules::GetMaxBingoLine(int eventId) {
    auto event = bingo(eventId);
    // Rows, columns and two diagonals: a side of 4 has 10 lines.
    return event ? 2 * int(event->bingoLineChecker.size()) + 2 : 0;
}

bool BingoRules::IsBoardWhole(int eventId) {
    auto record = Events::recordOf<BingoRecord>(eventId, Event_Game_Type::Bingo);
    // Relies on the list holding each line once; a repeated entry would make the board whole too
    // early.
    return record && int(record->bingoLineOpenList.size()) >= GetMaxBingoLine(eventId);
}

bool BingoRules::IsEventBingoRewardGet(int eventId, int slotIdx) {
    auto event = bingo(eventId);
    // Looks for the key first, since the brackets would otherwise add an entry for an unknown box.
    return event && event->bingoRewardCheckDic.contains(slotIdx) && event->bingoRewardCheckDic[slotIdx] == 1;
}

DefsValue::EventRewardInfo BingoRules::UpdateEventBingoRewardInfo(int eventId, int slotIdx,
                                                                  const DefsValue::EventRewardInfo& rewardInfo,
                                                                  bool getReward) {
    // For a box already taken, or an event not running, the reward comes back unchanged and
    // nothing is given or saved.
    if (!bingo(eventId) || IsEventBingoRewardGet(eventId, slotIdx)) return rewardInfo;
    // Marked before the reward is handed over. With getReward false the box is only marked, and
    // the caller gives its contents.
    bingo(eventId)->bingoRewardCheckDic[slotIdx] = 1;
    DefsValue::EventRewardInfo given = rewardInfo;
    if (getReward)
        given = Events::controller().GetEventReward(eventId, rewardInfo, E_GetItemPrice::Event, eventId, false, false);
    Events::controller().UpdateUdataInfo();
    Events::save(eventId);
    return given;
}

bool BingoRules::CanGetBox(const Box& box) {
    // With 5 pieces of material, a box that needs 5 can be taken. Nothing is subtracted, so one
    // amount can open several boxes.
    return !IsEventBingoRewardGet(box.event_id, box.slot_Idx) && Events::materialOf(box.event_id) >= box.need_point;
}

Found<CSVData::ItemData> BingoRules::ChanceIn(const Box& box) {
    // Only an item can hold a chance; for other reward types, and items that are no random box,
    // this is null.
    auto item = box.reward_type == Event_Reward_Type::Item ? Events::tables().GetEtcData(box.reward_id) : nullptr;
    return item && item->item_type == ItemType::RandomBox ? item : nullptr;
}

/// The box counts as taken before anything is given, and nothing is drawn for a box that may not be opened.
std::vector<DefsValue::EventRewardInfo> BingoRules::TakeBox(const Box& box) {
    auto reward = Events::worthOf(Events::reward(box.reward_type, box.reward_id, box.reward_amount));
    auto chance = ChanceIn(box);
    CSVData::Rows<CSVData::RandomBoxPoolData> drawn;
    if (chance) {
        drawn = Events::tables().GetRandomBoxPoolRewards(chance->value_scale, box.reward_amount);
        // An empty draw ends here, before the box is marked, so it can be tried again.
        if (drawn.empty()) return {};
    }
    Events::controller().GetEventEndReward(box.event_id, box.reward_id);
    // A plain reward is given in this call. For a chance the call only marks the box, and the
    // drawn rewards are given below.
    reward = UpdateEventBingoRewardInfo(box.event_id, box.slot_Idx, reward, !chance);
    if (!chance) return {reward};
    DefsFunc::GetRandomBoxReward(drawn);
    // The list is empty although rewards were given, so a caller cannot take an empty list for a
    // failure.
    return {};
}

bool BingoRules::_IsCanGetBingoReward(const CurrentEventInfo& eventInfo) {
    return std::ranges::any_of(Events::tables().GetEventBingoProgressRewardDatas(eventInfo.id()),
                               [](auto* box) { return CanGetBox(*box); });
}
