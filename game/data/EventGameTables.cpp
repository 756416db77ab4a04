/*
 * Answers lookups on the event game tables, keeping no state of its own: each method fetches its
 * table through table<T>() and asks it for the rows. The methods that return a const Rows
 * reference hand out the whole table, those that return Rows by value filter it, mostly by event,
 * and those that return Found pick a single row that may be absent. Boards whose stages cover a
 * range of steps go through stageOf, which turns a filtered list into one stage. Bingo quests are
 * the exception among the filters, since they are also checked against their unlock conditions.
 */
#include "game/data/CSVDataManager.h"
#include "game/data/Table.h"
#include "game/data/UnlockConditions.h"
#include "game/data/tables/EventBingoProgressRewardData.h"
#include "game/data/tables/EventBingoQuestData.h"
#include "game/data/tables/EventBingoSlotData.h"
#include "game/data/tables/EventCapsuleRewardPoolData.h"
#include "game/data/tables/EventCapsuleStepData.h"
#include "game/data/tables/EventFactoryConstantData.h"
#include "game/data/tables/EventFactoryLevelData.h"
#include "game/data/tables/EventFactorySlotStepData.h"
#include "game/data/tables/EventGameBoardBaseRewardData.h"
#include "game/data/tables/EventGameBoardData.h"
#include "game/data/tables/EventGameBoardGoalRewardData.h"
#include "game/data/tables/EventGameBoardRandomEventData.h"
#include "game/data/tables/EventGameBoardRandomRewardData.h"
#include "game/data/tables/EventGameBoardStageData.h"
#include "game/data/tables/EventLotteryBoxData.h"
#include "game/data/tables/EventLotteryBoxPoolData.h"
#include "game/data/tables/EventLotteryBoxTicketData.h"
#include "game/data/tables/EventMagicPotRewardPoolData.h"
#include "game/data/tables/EventMatchCardRewardData.h"
#include "game/data/tables/EventMatchCardSpecialData.h"
#include "game/data/tables/EventMonopolyData.h"
#include "game/data/tables/EventMonopolyStageData.h"
#include "game/data/tables/EventShootingStarBalanceData.h"
#include "game/data/tables/EventShootingStarGameRewardData.h"
#include "game/data/tables/EventShootingStarZodiacRewardData.h"
#include "game/data/tables/EventStoryBookData.h"

// The tables of the games that events play: boards, factory, bingo, cards, capsules, stars, lottery and magic pot.

using namespace CSVData;

// Picks the stage whose range holds the step, with both ends included. The caller must pass the
// stages of one event only, because event_id is not looked at here. With ranges 1-5 and 6-10, step
// 5 gives the first stage and step 6 the second. If ranges overlap, the stage earlier in the list
// wins.
template <class Stage> static Found<Stage> stageOf(const Rows<Stage>& stages, int step) {
    for (Stage* stage : stages)
        if (stage->step_min <= step && step <= stage->step_max) return stage;
    // A step that no range holds gets the last stage of the list, so with ranges 1-5 and 6-10,
    // step 14 still plays on 6-10. The same happens for a step in a gap or below the first range.
    // Last means last in list order, not the highest step_max, so the order of the rows matters.
    // Only an event without stages gives an empty result.
    return stages.empty() ? nullptr : stages.back();
}

// Board games of events

const Rows<EventGameBoardData>& CSVDataManager::EventGameBoards() {
    // Returns a reference to the list, so nothing is copied, and the rows of all events are in it.
    // Callers that want one event must filter by themselves or use a method that takes an event
    // id.
    return table<CSVData::EventGameBoardData>().rows();
}
// The argument is the key of the board row itself. It is not compared with an event_id, unlike in
// the Monopoly lookup below.
Found<EventGameBoardData> CSVDataManager::GetEventGameBoard(int id) {
    return table<CSVData::EventGameBoardData>().get(id);
}

const Rows<EventGameBoardStageData>& CSVDataManager::EventGameBoardStageDatas() {
    return table<CSVData::EventGameBoardStageData>().rows();
}
// Builds a new list on every call, so a caller that needs it repeatedly should keep the result. An
// event without stages gives an empty list.
Rows<EventGameBoardStageData> CSVDataManager::GetEventBoardStageDatas(int eventId) {
    return table<CSVData::EventGameBoardStageData>().where(&CSVData::EventGameBoardStageData::event_id, eventId);
}
// Filters by event first and then matches the step, because stageOf cannot tell the stages of
// different events apart. A step past the last range still gives a stage, so a result here does
// not prove that the step exists on the board.
Found<EventGameBoardStageData> CSVDataManager::GetEventBoardStageData(int eventId, int step) {
    return stageOf(GetEventBoardStageDatas(eventId), step);
}

const Rows<EventGameBoardRandomEventData>& CSVDataManager::EventPoolRandomEventDatas() {
    return table<CSVData::EventGameBoardRandomEventData>().rows();
}
// Both the event and the grade must match, so a Rare pool of one event never mixes with the Rare
// pool of another. The list may be empty, which a caller must check before drawing from it.
Rows<EventGameBoardRandomEventData> CSVDataManager::GetEventPoolRandomEventDatas(int eventId, Event_Grade_Type grade) {
    return table<CSVData::EventGameBoardRandomEventData>().where(
        [&](auto& row) { return row.event_id == eventId && row.pool_grade == grade; });
}
// Looks up by row id alone, and neither the event nor the grade of the row is checked. It suits an
// id that was taken from a pool row earlier.
Found<EventGameBoardRandomEventData> CSVDataManager::GetEventPoolRandomEventData(int id) {
    return table<CSVData::EventGameBoardRandomEventData>().get(id);
}

const Rows<EventGameBoardBaseRewardData>& CSVDataManager::EventPoolBaseRewardDatas() {
    return table<CSVData::EventGameBoardBaseRewardData>().rows();
}
// Works like the random event pool, but on the base reward table. An id from one of these pool
// tables must go back to the lookup of the same table.
Rows<EventGameBoardBaseRewardData> CSVDataManager::GetEventPoolBaseRewardDatas(int eventId, Event_Grade_Type grade) {
    return table<CSVData::EventGameBoardBaseRewardData>().where(
        [&](auto& row) { return row.event_id == eventId && row.pool_grade == grade; });
}
Found<EventGameBoardBaseRewardData> CSVDataManager::GetEventPoolBaseRewardData(int id) {
    return table<CSVData::EventGameBoardBaseRewardData>().get(id);
}

const Rows<EventGameBoardRandomRewardData>& CSVDataManager::EventPoolRandomRewardDatas() {
    return table<CSVData::EventGameBoardRandomRewardData>().rows();
}
Rows<EventGameBoardRandomRewardData> CSVDataManager::GetEventPoolRandomRewardDatas(int eventId,
                                                                                   Event_Grade_Type grade) {
    return table<CSVData::EventGameBoardRandomRewardData>().where(
        [&](auto& row) { return row.event_id == eventId && row.pool_grade == grade; });
}
Found<EventGameBoardRandomRewardData> CSVDataManager::GetEventPoolRandomRewardData(int id) {
    return table<CSVData::EventGameBoardRandomRewardData>().get(id);
}

const Rows<EventGameBoardGoalRewardData>& CSVDataManager::EventPoolGoalRewardDatas() {
    return table<CSVData::EventGameBoardGoalRewardData>().rows();
}
// Goal rewards are selected by event only, with no grade, unlike the other board pools.
Rows<EventGameBoardGoalRewardData> CSVDataManager::GetEventPoolGoalRewardDatas(int eventId) {
    return table<CSVData::EventGameBoardGoalRewardData>().where(&CSVData::EventGameBoardGoalRewardData::event_id,
                                                                eventId);
}
// Narrows the event's goal rewards to one reward_id and keeps every match, for callers that must
// see all rows sharing it. The overload below this one in name, GetEventPoolGoalRewardData, takes
// the same pair but gives a single row.
Rows<EventGameBoardGoalRewardData> CSVDataManager::GetEventPoolGoalRewardDatas(int eventId, int rewardId) {
    return table<CSVData::EventGameBoardGoalRewardData>().where(
        [&](auto& row) { return row.event_id == eventId && row.reward_id == rewardId; });
}
// The reward_id counts only together with the event, so the same reward_id under another event is
// not found.
Found<EventGameBoardGoalRewardData> CSVDataManager::GetEventPoolGoalRewardData(int eventId, int rewardId) {
    return table<CSVData::EventGameBoardGoalRewardData>().find(
        [&](auto& row) { return row.event_id == eventId && row.reward_id == rewardId; });
}

const Rows<EventMonopolyData>& CSVDataManager::EventMonopolyDatas() {
    return table<CSVData::EventMonopolyData>().rows();
}
// Searches by event_id and not by row key, so the event's own id is enough to reach its settings.
Found<EventMonopolyData> CSVDataManager::GetEventMonopolyData(int eventId) {
    return table<CSVData::EventMonopolyData>().find(&CSVData::EventMonopolyData::event_id, eventId);
}

const Rows<EventMonopolyStageData>& CSVDataManager::EventMonopolyStageDatas() {
    return table<CSVData::EventMonopolyStageData>().rows();
}
Rows<EventMonopolyStageData> CSVDataManager::GetEventMonopolyStageDatas(int eventId) {
    return table<CSVData::EventMonopolyStageData>().where(&CSVData::EventMonopolyStageData::event_id, eventId);
}
// Follows the same range rule as the dice boards, including the fall back to the last stage for a
// step outside all ranges.
Found<EventMonopolyStageData> CSVDataManager::GetEventMonopolyStageData(int eventId, int step) {
    return stageOf(GetEventMonopolyStageDatas(eventId), step);
}

// Factory and bingo

const Rows<EventFactoryConstantData>& CSVDataManager::EventFactoryConstantData() {
    // The method has the same name as its row type, and inside a member function the bare name
    // means the method. The CSVData:: prefix is therefore needed here, and dropping it would not
    // compile.
    return table<CSVData::EventFactoryConstantData>().rows();
}
// Gives a single row per call, found by event_id. The result is empty for an event that has no
// factory row, so it must be checked before its values are read.
Found<EventFactoryConstantData> CSVDataManager::GetEventFactoryConstantData(int eventId) {
    return table<CSVData::EventFactoryConstantData>().find(&CSVData::EventFactoryConstantData::event_id, eventId);
}

const Rows<EventFactoryLevelData>& CSVDataManager::EventFactoryLevelData() {
    return table<CSVData::EventFactoryLevelData>().rows();
}
// Takes the key of a level row, not a level number within an event. To go through the levels of
// one event, use the list method that follows.
Found<EventFactoryLevelData> CSVDataManager::GetEventFactoryLevelData(int id) {
    return table<CSVData::EventFactoryLevelData>().get(id);
}
Rows<EventFactoryLevelData> CSVDataManager::GetEventFactoryLevelDatas(int eventId) {
    return table<CSVData::EventFactoryLevelData>().where(&CSVData::EventFactoryLevelData::event_id, eventId);
}

const Rows<EventFactorySlotStepData>& CSVDataManager::EventFactorySlotStepData() {
    return table<CSVData::EventFactorySlotStepData>().rows();
}
Found<EventFactorySlotStepData> CSVDataManager::GetEventFactorySlotStepData(int id) {
    return table<CSVData::EventFactorySlotStepData>().get(id);
}
Rows<EventFactorySlotStepData> CSVDataManager::GetEventFactorySlotStepDatas(int eventId) {
    return table<CSVData::EventFactorySlotStepData>().where(&CSVData::EventFactorySlotStepData::event_id, eventId);
}

const Rows<EventBingoSlotData>& CSVDataManager::EventBingoSlotDatas() {
    return table<CSVData::EventBingoSlotData>().rows();
}
// The slot is identified by the event and slot_id together, so slot ids may repeat between events.
Found<EventBingoSlotData> CSVDataManager::GetEventBingoSlotData(int eventId, int slotId) {
    return table<CSVData::EventBingoSlotData>().find(
        [&](auto& row) { return row.event_id == eventId && row.slot_id == slotId; });
}

const Rows<EventBingoProgressRewardData>& CSVDataManager::EventBingoProgressRewardDatas() {
    return table<CSVData::EventBingoProgressRewardData>().rows();
}
Found<EventBingoProgressRewardData> CSVDataManager::GetEventBingoProgressRewardData(int id) {
    return table<CSVData::EventBingoProgressRewardData>().get(id);
}
Rows<EventBingoProgressRewardData> CSVDataManager::GetEventBingoProgressRewardDatas(int eventId) {
    return table<CSVData::EventBingoProgressRewardData>().where(&CSVData::EventBingoProgressRewardData::event_id,
                                                                eventId);
}

const Rows<EventBingoQuestData>& CSVDataManager::EventBingoQuestDatas() {
    return table<CSVData::EventBingoQuestData>().rows();
}
// Finds a quest by its key without testing its unlock condition. A quest that was already handed
// out can thus be read whatever its condition says now.
Found<EventBingoQuestData> CSVDataManager::GetEventBingoQuestData(int id) {
    return table<CSVData::EventBingoQuestData>().get(id);
}
// Gives the quests that may be drawn now for one event and grade. Quests whose unlock condition is
// not met are left out, so the list can be shorter than the table suggests, or empty.
Rows<EventBingoQuestData> CSVDataManager::GetAllPossibleEventBingoQuestDatas(int eventId, Event_Grade_Type grade) {
    return table<CSVData::EventBingoQuestData>().where([&](auto& row) {
        // The cheap comparisons come first, so isMet runs only for rows of the right event and
        // grade.
        return row.event_id == eventId && row.grade_pool == grade &&
               isMet(row.unlock_condition_type, row.unlock_condition_value);
    });
}

// Cards, capsules, stars, lottery and magic pot

const Rows<EventMatchCardSpecialData>& CSVDataManager::EventMatchCardSpecialDatas() {
    return table<CSVData::EventMatchCardSpecialData>().rows();
}
// Returns a list in spite of its singular name: all special card rows of the event.
Rows<EventMatchCardSpecialData> CSVDataManager::GetEventMatchCardSpecialData(int eventId) {
    return table<CSVData::EventMatchCardSpecialData>().where(&CSVData::EventMatchCardSpecialData::event_id, eventId);
}

const Rows<EventMatchCardRewardData>& CSVDataManager::EventMatchCardRewardDatas() {
    return table<CSVData::EventMatchCardRewardData>().rows();
}
Rows<EventMatchCardRewardData> CSVDataManager::GetEventMatchCardRewardData(int eventId) {
    return table<CSVData::EventMatchCardRewardData>().where(&CSVData::EventMatchCardRewardData::event_id, eventId);
}

const Rows<EventCapsuleStepData>& CSVDataManager::EventCapsuleStepDatas() {
    return table<CSVData::EventCapsuleStepData>().rows();
}
// The step must match exactly. Unlike the board stages there is no range and no fall back, so with
// steps 1 to 3 in the table, step 4 gives an empty result.
Found<EventCapsuleStepData> CSVDataManager::GetEventCapsuleStepData(int eventId, int step) {
    return table<CSVData::EventCapsuleStepData>().find(
        [&](auto& row) { return row.event_id == eventId && row.step == step; });
}
Rows<EventCapsuleStepData> CSVDataManager::GetEventCapsuleStepDatas(int eventId) {
    return table<CSVData::EventCapsuleStepData>().where(&CSVData::EventCapsuleStepData::event_id, eventId);
}

const Rows<EventCapsuleRewardPoolData>& CSVDataManager::EventCapsuleRewardPoolDatas() {
    return table<CSVData::EventCapsuleRewardPoolData>().rows();
}
Found<EventCapsuleRewardPoolData> CSVDataManager::GetEventCapsuleRewardPoolData(int id) {
    return table<CSVData::EventCapsuleRewardPoolData>().get(id);
}
// Capsule rewards are pooled by event and grade, as on the boards. The step is not part of the
// filter, so a caller must work out the grade first.
Rows<EventCapsuleRewardPoolData> CSVDataManager::GetEventCapsuleRewardPoolDatas(int eventId, Event_Grade_Type grade) {
    return table<CSVData::EventCapsuleRewardPoolData>().where(
        [&](auto& row) { return row.event_id == eventId && row.pool_grade == grade; });
}

const Rows<EventShootingStarZodiacRewardData>& CSVDataManager::EventShootingStarZodiacRewardDatas() {
    return table<CSVData::EventShootingStarZodiacRewardData>().rows();
}
Rows<EventShootingStarZodiacRewardData> CSVDataManager::GetShootingStarZodiacRewardDatas(int eventId) {
    return table<CSVData::EventShootingStarZodiacRewardData>().where(
        &CSVData::EventShootingStarZodiacRewardData::event_id, eventId);
}
// star_idx is matched as stored, within the event. No offset is applied, so the caller must count
// from the same start as the table.
Found<EventShootingStarZodiacRewardData> CSVDataManager::GetShootingStarZodiacRewardData(int eventId, int starIdx) {
    return table<CSVData::EventShootingStarZodiacRewardData>().find(
        [&](auto& row) { return row.event_id == eventId && row.star_idx == starIdx; });
}

const Rows<EventShootingStarGameRewardData>& CSVDataManager::EventShootingStarGameRewardDatas() {
    return table<CSVData::EventShootingStarGameRewardData>().rows();
}
Rows<EventShootingStarGameRewardData> CSVDataManager::GetEventShootingStarGameRewardDatas(int eventId) {
    return table<CSVData::EventShootingStarGameRewardData>().where(&CSVData::EventShootingStarGameRewardData::event_id,
                                                                   eventId);
}

// This table is read as one record and takes no event id, so the same values serve every shooting
// star event. It returns a plain reference, with no empty result to test for.
const EventShootingStarBalanceData& CSVDataManager::EventShootingStarBalanceData() {
    return table<CSVData::EventShootingStarBalanceData>().record();
}

const Rows<EventStoryBookData>& CSVDataManager::EventStoryBookData() {
    return table<CSVData::EventStoryBookData>().rows();
}
Found<EventStoryBookData> CSVDataManager::GetEventStoryBookData(int id) {
    return table<CSVData::EventStoryBookData>().get(id);
}
// Selects story pages by event_id, while the method above takes the key of one row. The two ids
// are both plain ints, so the compiler will not notice a mix-up.
Rows<EventStoryBookData> CSVDataManager::GetEventStoryBookDatas(int eventId) {
    return table<CSVData::EventStoryBookData>().where(&CSVData::EventStoryBookData::event_id, eventId);
}

const Rows<EventLotteryBoxData>& CSVDataManager::EventLotteryBoxDatas() {
    return table<CSVData::EventLotteryBoxData>().rows();
}
// Needs an exact step, as the capsule lookup does. A step beyond the rows of the event gives an
// empty result and not the last box.
Found<EventLotteryBoxData> CSVDataManager::GetLotteryBoxData(int eventId, int step) {
    return table<CSVData::EventLotteryBoxData>().find(
        [&](auto& row) { return row.event_id == eventId && row.step == step; });
}

const Rows<EventLotteryBoxPoolData>& CSVDataManager::EventLotteryBoxPoolDatas() {
    return table<CSVData::EventLotteryBoxPoolData>().rows();
}
// Checks the event as well as the id, so an id that belongs to another event's pool is not found.
// The other pool lookups by id make no such check.
Found<EventLotteryBoxPoolData> CSVDataManager::GetEventLotteryBoxPoolData(int eventId, int id) {
    return table<CSVData::EventLotteryBoxPoolData>().find(
        [&](auto& row) { return row.event_id == eventId && row.id == id; });
}
// The grade is a plain int in the lottery tables, not an Event_Grade_Type as in the board, bingo
// and capsule pools.
Rows<EventLotteryBoxPoolData> CSVDataManager::GetEventLotteryBoxPoolDatas(int eventId, int grade) {
    return table<CSVData::EventLotteryBoxPoolData>().where(
        [&](auto& row) { return row.event_id == eventId && row.grade == grade; });
}

const Rows<EventLotteryBoxTicketData>& CSVDataManager::EventLotteryBoxTicketDatas() {
    return table<CSVData::EventLotteryBoxTicketData>().rows();
}
// Uses the same pair of event and int grade as the pool filter above, but gives one ticket row
// instead of a list.
Found<EventLotteryBoxTicketData> CSVDataManager::GetEventLotteryBoxTicketData(int eventId, int grade) {
    return table<CSVData::EventLotteryBoxTicketData>().find(
        [&](auto& row) { return row.event_id == eventId && row.grade == grade; });
}

const Rows<EventMagicPotRewardPoolData>& CSVDataManager::EventMagicPotRewardPoolDatas() {
    return table<CSVData::EventMagicPotRewardPoolData>().rows();
}
Found<EventMagicPotRewardPoolData> CSVDataManager::GetEventMagicPotRewardPoolData(int id) {
    return table<CSVData::EventMagicPotRewardPoolData>().get(id);
}
// Returns the pool of the event across all grades, so a caller that wants one grade must separate
// the rows itself.
Rows<EventMagicPotRewardPoolData> CSVDataManager::GetEventMagicPotRewardPoolDatas(int eventId) {
    return table<CSVData::EventMagicPotRewardPoolData>().where(&CSVData::EventMagicPotRewardPoolData::event_id,
                                                               eventId);
}
