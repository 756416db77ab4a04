#pragma once

#include "game/data/CSVDataManager.h"
#include "game/data/Draw.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/RewardInfo.h"
#include "game/data/rules/Icons.h"
#include "game/events/CurrentEventInfo.h"
#include "game/events/EventController.h"
#include "game/framework/alarm/AlarmController.h"

#include <fmt/format.h>

/// What the rules of all events say.
namespace Events {

using DefsValue::EventRewardInfo;

inline EventController& controller() { return *EventController::Instance(); }
inline CSVDataManager& tables() { return CSVDataManager::Instance(); }
double now();
void save(int eventId);
void saveRecord(CurrentEventInfo& event); ///< goes to the server with the save
void setAlarm(E_AlarmType type, int count);
/// How much the player has of the event's main material.
int materialOf(int eventId);
/// Whether that is enough for something that takes it.
inline bool canAfford(const CurrentEventInfo& event, int price) { return price > 0 && materialOf(event.id()) >= price; }
/// Towards the decoration of the event. In a monopoly they are a material.
float decoPointsOf(const CurrentEventInfo& event);
/// Whether that decoration can be taken: it is earned again by whoever has none.
bool isDecoEarned(const CurrentEventInfo& event);
/// Gives it, or takes it when it is below 0.
void changeItem(int itemId, int change);
/// The gold that a material is worth when its event is over: what comes in during that many seconds, for each.
BigInteger refundOf(const ItemElement& material, int seconds);

/// The event. None unless it runs, and is of that type.
Found<CurrentEventInfo> running(int eventId);
Found<CurrentEventInfo> running(int eventId, Event_Game_Type type);
template <class Record> Found<Record> recordOf(int eventId, Event_Game_Type type) {
    auto event = running(eventId, type);
    return event ? &event->record<Record>() : nullptr;
}

// Records keep numbers as texts. What is no number is 0.
int numberOf(std::string_view text);
void addTo(std::string& number, int change);
/// The numbers of "3_0_1". Empty unless it is just so many.
std::vector<int> numbersOf(std::string_view entry, size_t count);
/// The parts of "a;b".
std::vector<std::string> entriesOf(std::string_view text);

EventRewardInfo reward(Event_Reward_Type type, int id, int amount, int grade = 0, int dataId = -1);
/// What a draw without candidates gives.
inline EventRewardInfo noReward() { return reward(Event_Reward_Type::None, -1, -1); }
template <class Row> EventRewardInfo rewardOf(const Row* row, int grade = 0, int dataId = -1) {
    return row ? reward(row->reward_type, row->reward_id, row->reward_count, grade, dataId) : noReward();
}
/// Pieces, goals and boxes become other things first, and are nothing here.
DefsValue::RewardInfo asReward(const EventRewardInfo& reward);

// What the player sees of a reward: what came in its place, if anything did.
DefsFunc::IconAndName lookOf(const EventRewardInfo& reward);
BigInteger amountOf(const EventRewardInfo& reward);

template <class Row> Row* draw(const std::vector<Row*>& rows) { return drawByShare(rows, &Row::select_rate); }
/// Draws a grade by the weights of Common to Epic.
Event_Grade_Type drawGrade(int common, int uncommon, int rare, int epic);

/// The letter that a reward is, or that its pieces become; 0 for others.
int letterOf(int eventId, int rewardId);
/// What the player gets for it: rubies for what is of no use.
EventRewardInfo worthOf(const EventRewardInfo& reward);

// Pools

/// How often the event has given each reward of which there are only so many.
const std::map<int, int>& givenBy(int eventId);
/// Rows with a `select_max` come until their reward was given so often.
template <class Row>
EventPool poolOf(const std::vector<Row*>& rows, const std::map<int, int>& given = {}, int grade = 0) {
    EventPool pool;
    for (Row* row : rows) {
        auto& prize = pool.prizes.emplace_back(rewardOf(row, grade, row->id), float(row->select_rate));
        if constexpr (requires { row->select_max; })
            if (row->select_max >= 1) {
                const int times = given.contains(row->reward_id) ? given.at(row->reward_id) : 0;
                prize.left = std::max(row->select_max - times, 0);
            }
        if (prize.left != 0) prize.reward = worthOf(prize.reward); // a letter that was won is listed as a letter
    }
    return pool;
}
/// Draws one, and counts it where there are only so many.
EventRewardInfo take(int eventId, const EventPool& pool);

} // namespace Events
