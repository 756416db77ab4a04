/*
 * Serves the tables of event games, where many events share one table, so most lookups begin by
 * matching event_id. A pool is narrowed further by grade, and a single row by slot, step or star.
 * Board and monopoly stages cover ranges of steps and go through stageOf, which falls back to the
 * last stage; the other lookups match exactly and may find nothing. Lists are made anew for each
 * call and may be empty. Nothing is drawn at random here: callers get the pool and choose from it
 * themselves.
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

// Finds the stage whose range holds the step, both ends included. With stages 1 to 3 and 4 to 6,
// step 3 gives the first and step 4 the second. Stage has to have step_min and step_max, and the
// list should hold the stages of one event only, or the ranges of several would mix.
template <class Stage> static Found<Stage> stageOf(const Rows<Stage>& stages, int step) {
    // Goes in the order of the list, so where ranges overlap the earlier stage wins.
    for (Stage* stage : stages)
        if (stage->step_min <= step && step <= stage->step_max) return stage;
    // A step outside all ranges gets the last stage. With 1 to 3 and 4 to 6, step 9 gives the
    // second, and so does step 0, or a step in a gap between ranges. Null comes back only when
    // there are no stages.
    return stages.empty() ? nullptr : stages.back();
}

// Board games of events

Found<EventGameBoardData> CSVDataManager::GetEventGameBoard(int id) {
    return table<CSVData::EventGameBoardData>().get(id);
}

Rows<EventGameBoardStageData> CSVDataManager::GetEventBoardStageDatas(int eventId) {
    return table<CSVData::EventGameBoardStageData>().where(&CSVData::EventGameBoardStageData::event_id, eventId);
}
// Narrowed to the event first, so that the fallback of stageOf is the last stage of this event and
// not of the table. An event without stages gives an empty Found.
Found<EventGameBoardStageData> CSVDataManager::GetEventBoardStageData(int eventId, int step) {
    return stageOf(GetEventBoardStageDatas(eventId), step);
}

// Both the event and the grade have to match, so a grade that the event doesn't use gives an empty
// list.
Rows<EventGameBoardRandomEventData> CSVDataManager::GetEventPoolRandomEventDatas(int eventId, Event_Grade_Type grade) {
    return table<CSVData::EventGameBoardRandomEventData>().where(
        [&](auto& row) { return row.event_id == eventId && row.pool_grade == grade; });
}
// The id alone is enough here, and the event of the row isn't checked. The same holds for the base
// and random rewards below.
Found<EventGameBoardRandomEventData> CSVDataManager::GetEventPoolRandomEventData(int id) {
    return table<CSVData::EventGameBoardRandomEventData>().get(id);
}

Rows<EventGameBoardBaseRewardData> CSVDataManager::GetEventPoolBaseRewardDatas(int eventId, Event_Grade_Type grade) {
    return table<CSVData::EventGameBoardBaseRewardData>().where(
        [&](auto& row) { return row.event_id == eventId && row.pool_grade == grade; });
}
Found<EventGameBoardBaseRewardData> CSVDataManager::GetEventPoolBaseRewardData(int id) {
    return table<CSVData::EventGameBoardBaseRewardData>().get(id);
}

// Random rewards are a table apart from the random events and the base rewards, so an id from one
// pool must not be looked up in another.
Rows<EventGameBoardRandomRewardData> CSVDataManager::GetEventPoolRandomRewardDatas(int eventId,
                                                                                   Event_Grade_Type grade) {
    return table<CSVData::EventGameBoardRandomRewardData>().where(
        [&](auto& row) { return row.event_id == eventId && row.pool_grade == grade; });
}
Found<EventGameBoardRandomRewardData> CSVDataManager::GetEventPoolRandomRewardData(int id) {
    return table<CSVData::EventGameBoardRandomRewardData>().get(id);
}

// Goal rewards are pooled by event only, without a grade.
Rows<EventGameBoardGoalRewardData> CSVDataManager::GetEventPoolGoalRewardDatas(int eventId) {
    return table<CSVData::EventGameBoardGoalRewardData>().where(&CSVData::EventGameBoardGoalRewardData::event_id,
                                                                eventId);
}
// Narrows the list above to one reward_id. That is a list too, since several rows may share the
// reward.
Rows<EventGameBoardGoalRewardData> CSVDataManager::GetEventPoolGoalRewardDatas(int eventId, int rewardId) {
    return table<CSVData::EventGameBoardGoalRewardData>().where(
        [&](auto& row) { return row.event_id == eventId && row.reward_id == rewardId; });
}

// The argument is the event's id, matched against event_id, while GetEventGameBoard goes by the id
// of the row.
Found<EventMonopolyData> CSVDataManager::GetEventMonopolyData(int eventId) {
    return table<CSVData::EventMonopolyData>().find(&CSVData::EventMonopolyData::event_id, eventId);
}

Rows<EventMonopolyStageData> CSVDataManager::GetEventMonopolyStageDatas(int eventId) {
    return table<CSVData::EventMonopolyStageData>().where(&CSVData::EventMonopolyStageData::event_id, eventId);
}
// Steps past the last range stay on the last stage, just as in GetEventBoardStageData.
Found<EventMonopolyStageData> CSVDataManager::GetEventMonopolyStageData(int eventId, int step) {
    return stageOf(GetEventMonopolyStageDatas(eventId), step);
}

// Factory and bingo

const Rows<EventFactoryConstantData>& CSVDataManager::EventFactoryConstantData() {
    return table<CSVData::EventFactoryConstantData>().rows();
}
// Constants are kept per event here, so an event without a row has none and the Found is empty.
Found<EventFactoryConstantData> CSVDataManager::GetEventFactoryConstantData(int eventId) {
    return table<CSVData::EventFactoryConstantData>().find(&CSVData::EventFactoryConstantData::event_id, eventId);
}

const Rows<EventFactorySlotStepData>& CSVDataManager::EventFactorySlotStepData() {
    return table<CSVData::EventFactorySlotStepData>().rows();
}
// The rows keep no promise about their order here; they aren't sorted by step, so a caller that
// needs an order has to see to it.
Rows<EventFactorySlotStepData> CSVDataManager::GetEventFactorySlotStepDatas(int eventId) {
    return table<CSVData::EventFactorySlotStepData>().where(&CSVData::EventFactorySlotStepData::event_id, eventId);
}

// The slot is looked for within the event, since different events may use the same slot_id.
Found<EventBingoSlotData> CSVDataManager::GetEventBingoSlotData(int eventId, int slotId) {
    return table<CSVData::EventBingoSlotData>().find(
        [&](auto& row) { return row.event_id == eventId && row.slot_id == slotId; });
}

Rows<EventBingoProgressRewardData> CSVDataManager::GetEventBingoProgressRewardDatas(int eventId) {
    return table<CSVData::EventBingoProgressRewardData>().where(&CSVData::EventBingoProgressRewardData::event_id,
                                                                eventId);
}

Found<EventBingoQuestData> CSVDataManager::GetEventBingoQuestData(int id) {
    return table<CSVData::EventBingoQuestData>().get(id);
}
// Lists the quests that can be given out now: of the event, of the grade, and with their unlock
// condition met. Conditions are tested anew at each call, so a list that is kept doesn't follow
// later changes.
Rows<EventBingoQuestData> CSVDataManager::GetAllPossibleEventBingoQuestDatas(int eventId, Event_Grade_Type grade) {
    return table<CSVData::EventBingoQuestData>().where([&](auto& row) {
        // The condition is tested last, so isMet runs only for rows of the right event and grade.
        return row.event_id == eventId && row.grade_pool == grade &&
               isMet(row.unlock_condition_type, row.unlock_condition_value);
    });
}

// Cards, capsules, stars, lottery and magic pot

Rows<EventMatchCardSpecialData> CSVDataManager::GetEventMatchCardSpecialData(int eventId) {
    return table<CSVData::EventMatchCardSpecialData>().where(&CSVData::EventMatchCardSpecialData::event_id, eventId);
}

Rows<EventMatchCardRewardData> CSVDataManager::GetEventMatchCardRewardData(int eventId) {
    return table<CSVData::EventMatchCardRewardData>().where(&CSVData::EventMatchCardRewardData::event_id, eventId);
}

// Steps are single numbers here and not ranges. With rows for steps 1 to 3, step 4 gives an empty
// Found, where stageOf would give the last row.
Found<EventCapsuleStepData> CSVDataManager::GetEventCapsuleStepData(int eventId, int step) {
    return table<CSVData::EventCapsuleStepData>().find(
        [&](auto& row) { return row.event_id == eventId && row.step == step; });
}
Rows<EventCapsuleStepData> CSVDataManager::GetEventCapsuleStepDatas(int eventId) {
    return table<CSVData::EventCapsuleStepData>().where(&CSVData::EventCapsuleStepData::event_id, eventId);
}

Found<EventCapsuleRewardPoolData> CSVDataManager::GetEventCapsuleRewardPoolData(int id) {
    return table<CSVData::EventCapsuleRewardPoolData>().get(id);
}
// The pool of one grade, for a caller to choose from; a chosen row can be found again by its id
// with GetEventCapsuleRewardPoolData.
Rows<EventCapsuleRewardPoolData> CSVDataManager::GetEventCapsuleRewardPoolDatas(int eventId, Event_Grade_Type grade) {
    return table<CSVData::EventCapsuleRewardPoolData>().where(
        [&](auto& row) { return row.event_id == eventId && row.pool_grade == grade; });
}

Rows<EventShootingStarZodiacRewardData> CSVDataManager::GetShootingStarZodiacRewardDatas(int eventId) {
    return table<CSVData::EventShootingStarZodiacRewardData>().where(
        &CSVData::EventShootingStarZodiacRewardData::event_id, eventId);
}
// star_idx is matched together with the event, so the same index can stand for different rewards
// in different events.
Found<EventShootingStarZodiacRewardData> CSVDataManager::GetShootingStarZodiacRewardData(int eventId, int starIdx) {
    return table<CSVData::EventShootingStarZodiacRewardData>().find(
        [&](auto& row) { return row.event_id == eventId && row.star_idx == starIdx; });
}

Rows<EventShootingStarGameRewardData> CSVDataManager::GetEventShootingStarGameRewardDatas(int eventId) {
    return table<CSVData::EventShootingStarGameRewardData>().where(&CSVData::EventShootingStarGameRewardData::event_id,
                                                                   eventId);
}

// One record for all events: it takes no event id, unlike the rewards above.
const EventShootingStarBalanceData& CSVDataManager::EventShootingStarBalanceData() {
    return table<CSVData::EventShootingStarBalanceData>().record();
}

const Rows<EventStoryBookData>& CSVDataManager::EventStoryBookData() {
    return table<CSVData::EventStoryBookData>().rows();
}
Rows<EventStoryBookData> CSVDataManager::GetEventStoryBookDatas(int eventId) {
    return table<CSVData::EventStoryBookData>().where(&CSVData::EventStoryBookData::event_id, eventId);
}

// An exact match as with capsules, so a step beyond the last box finds nothing and the caller has
// to handle that.
Found<EventLotteryBoxData> CSVDataManager::GetLotteryBoxData(int eventId, int step) {
    return table<CSVData::EventLotteryBoxData>().find(
        [&](auto& row) { return row.event_id == eventId && row.step == step; });
}

// The event has to match as well as the id. An id that belongs to another event's pool gives an
// empty Found.
Found<EventLotteryBoxPoolData> CSVDataManager::GetEventLotteryBoxPoolData(int eventId, int id) {
    return table<CSVData::EventLotteryBoxPoolData>().find(
        [&](auto& row) { return row.event_id == eventId && row.id == id; });
}
// The grade is a plain int in the lottery tables, not an Event_Grade_Type as in the pools above.
Rows<EventLotteryBoxPoolData> CSVDataManager::GetEventLotteryBoxPoolDatas(int eventId, int grade) {
    return table<CSVData::EventLotteryBoxPoolData>().where(
        [&](auto& row) { return row.event_id == eventId && row.grade == grade; });
}

// One row for an event and grade, while the pool of the same pair is a list.
Found<EventLotteryBoxTicketData> CSVDataManager::GetEventLotteryBoxTicketData(int eventId, int grade) {
    return table<CSVData::EventLotteryBoxTicketData>().find(
        [&](auto& row) { return row.event_id == eventId && row.grade == grade; });
}

// Goes by id alone, so a caller that cares about the event has to compare event_id itself.
Found<EventMagicPotRewardPoolData> CSVDataManager::GetEventMagicPotRewardPoolData(int id) {
    return table<CSVData::EventMagicPotRewardPoolData>().get(id);
}
// The whole pool of the event at once, as the magic pot isn't split by grade here.
Rows<EventMagicPotRewardPoolData> CSVDataManager::GetEventMagicPotRewardPoolDatas(int eventId) {
    return table<CSVData::EventMagicPotRewardPoolData>().where(&CSVData::EventMagicPotRewardPoolData::event_id,
                                                               eventId);
}
