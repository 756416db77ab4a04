/*
 * Builds the list of daily rewards for an attendance cycle from table rows and asks for it to be
 * saved. Random accessories are drawn while the list is built, so the saved list already names the
 * item for each day.
 */
#include "game/state/SavedAttendance.h"

#include "game/data/CSVDataManager.h"
#include "game/data/Draw.h"
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/AttendanceNormalRewardData.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/state/LocalUserInfo.h"

using DataObject::LocalAttendanceRewardData;
using DefsValue::E_RewardType;

void SavedAttendance::SaveAttendanceData() { LocalUserInfo::Instance()->AddSaveList(ATTENDANCE, false); }

static LocalAttendanceRewardData rewardOf(const CSVData::AttendanceNormalRewardData& row) {
    if (row.reward_type != E_RewardType::RandomAccessory) return {row.reward_type, row.reward_id, row.reward_amount};
    // For a random accessory the reward id holds the grade to draw from. One draw decides the
    // item, and the amount applies to that same item.
    int grade = row.reward_id;
    auto drawn = drawByShare(CSVDataManager::Instance().GetAccessoryRandomBoxDataList(grade),
                             &CSVData::AccessoryData::boxdrop_rate);
    if (!drawn) return {};
    return {E_RewardType::Item, drawn->id, row.reward_amount};
}

void SavedAttendance::ResetAttendanceNormalRewardList(const std::vector<int>& rewards, bool setClover) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto& days = Attendance.normalRewardList;
    days.clear();
    for (int id : rewards) {
        auto row = tables.GetAttendanceNormalRewardData(id);
        // A missing row still adds an empty reward, so the later days keep their places.
        days.push_back(row ? rewardOf(*row) : LocalAttendanceRewardData());
    }
    auto traveler = tables.GetTravelerData(tables.constantData().playtime_eventreward_traveler_id);
    // Replaces the last day's reward instead of adding a day.
    if (setClover && traveler && !days.empty()) days.back() = {E_RewardType::Item, traveler->invite_fee_value, 1};
    SaveAttendanceData();
}
