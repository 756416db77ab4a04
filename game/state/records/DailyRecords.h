/*
 * Plain records, without methods, of attendance rewards, the places for requests and what is still
 * allowed today. Lists nest: a request list holds its places, and each place its conditions. The
 * initial values are those of a player who has nothing yet.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"
#include "game/data/Enumerations.h"

// Attendance and the requests of each day.

namespace DataObject {

struct LocalAttendanceRewardData {
    // The braces give the type the value 0, not an undefined one.
    DefsValue::E_RewardType reward_type{};
    int reward_id = 0;
    int reward_amount = 0;
    int getReward = 0;

    FIELDS(LocalAttendanceRewardData, reward_type, reward_id, reward_amount, getReward)
};

// Normal and special rewards are separate lists of the same record, so each reward carries its own
// getReward. The times are doubles that start at 0.
struct LocalAttendance {
    double startAttendanceDate = 0;
    double getRewardTime = 0;
    std::vector<LocalAttendanceRewardData> normalRewardList;
    bool isFirstOpenPlayRewardUI = false;
    std::vector<LocalAttendanceRewardData> specialRewardList;
    double buypackageTime = 0;

    FIELDS(LocalAttendance, startAttendanceDate, getRewardTime, normalRewardList, isFirstOpenPlayRewardUI,
           specialRewardList, buypackageTime)
};

struct LocalDailyRequestQuestCondtionData {
    int ConditionType = 0;
    int ConditionId = 0;
    // A number as text, which can hold more than an int. It starts as "0" and not empty, so that
    // it reads as a number from the beginning.
    std::string ConditionValue = "0";

    FIELDS(LocalDailyRequestQuestCondtionData, ConditionType, ConditionId, ConditionValue)
};

/// A place for a request.
struct LocalDailyRequestQuestData {
    // The ids of a place start at 0, unlike selectedNormalTravelerList below, where -1 stands for
    // none.
    int slot_id = 0;
    int traveler_id = 0;
    int special_id = 0;
    int normal_id = 0;
    int condition_id = 0;
    int slot_state = 0;
    bool get_reward = false;
    std::vector<int> travelerProceedingList;
    // The conditions lie within the place, so replacing the place replaces them too.
    std::vector<LocalDailyRequestQuestCondtionData> condition_list;

    FIELDS(LocalDailyRequestQuestData, slot_id, traveler_id, special_id, normal_id, condition_id, slot_state,
           get_reward, travelerProceedingList, condition_list)
};

struct LocalDailyRequestQuestList {
    int forceResetVer = 0;
    std::vector<int> selectedNormalTravelerList; ///< for each place; -1: none
    double lastUpdateTime = 0;
    engine::RecordList<LocalDailyRequestQuestData> slots;

    FIELDS(LocalDailyRequestQuestList, forceResetVer, selectedNormalTravelerList, lastUpdateTime, slots)
};

/// What the server allows once a day; cleared when it was used.
struct DailyResetData {
    // All flags start as true: a newly made record allows everything, and assigning one begins a
    // new day.
    bool CheckShop = true;
    bool LimitedMainEvent = true;
    bool GachaBox = true;
    bool DailyRequestQuest = true;
    bool MiniGamePlayLimit = true;
    bool DreamPictureAdLimit = true;
    bool CheckOneDayPackage = true;

    FIELDS(DailyResetData, CheckShop, LimitedMainEvent, GachaBox, DailyRequestQuest, MiniGamePlayLimit,
           DreamPictureAdLimit, CheckOneDayPackage)
};

} // namespace DataObject
