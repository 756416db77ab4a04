#pragma once

#include "game/data/CSVDataManager.h"
#include "game/data/Draw.h"
#include "game/data/EventRewardInfo.h"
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
void setAlarm(E_AlarmType type, int count);
/// How much the player has of the event's main material.
int materialOf(int eventId);
/// Towards the decoration of the event. In a monopoly they are a material.
float decoPointsOf(const CurrentEventInfo& event);
/// Gives it, or takes it when it is below 0.
void changeItem(int itemId, int change);

/// None unless it runs, and is of that type.
Found<CurrentEventInfo> running(int eventId);
Found<CurrentEventInfo> running(int eventId, Event_Game_Type type);
template <class Record> Found<Record> recordOf(int eventId, Event_Game_Type type) {
    auto event = running(eventId, type);
    return event ? &event->record<Record>() : nullptr;
}

// Records keep numbers as texts. What is no number is 0.
int numberOf(std::string_view text);
void addTo(std::string& number, int change);
/// Of "3_0_1". Empty unless it is just so many numbers.
std::vector<int> numbersOf(std::string_view entry, size_t count);
/// Of "a;b".
std::vector<std::string> entriesOf(std::string_view text);

EventRewardInfo reward(Event_Reward_Type type, int id, int amount, int grade = 0, int dataId = -1);
/// What a draw without candidates gives.
inline EventRewardInfo noReward() { return reward(Event_Reward_Type::None, -1, -1); }
template <class Row> EventRewardInfo rewardOf(const Row* row, int grade = 0, int dataId = -1) {
    return row ? reward(row->reward_type, row->reward_id, row->reward_count, grade, dataId) : noReward();
}
template <class Row> Row* draw(const std::vector<Row*>& rows) { return drawByShare(rows, &Row::select_rate); }
/// By the weights of Common to Epic.
Event_Grade_Type drawGrade(int common, int uncommon, int rare, int epic);

/// Leaves out the rows of rewards that the event has given as often as the limits of their rows add up to.
template <class Row> std::vector<Row*> withinLimits(std::vector<Row*> rows, int eventId, int Row::*limit) {
    std::map<int, int> limits;
    for (Row* row : rows) limits[row->reward_id] += std::max(row->*limit, 0);
    std::erase_if(rows, [&](Row* row) {
        return row->*limit >= 1 &&
               controller().GetEventRewardDuplicateCheckCount(eventId, row->reward_id) >= limits[row->reward_id];
    });
    return rows;
}

} // namespace Events
