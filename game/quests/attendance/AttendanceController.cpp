/*
 * Gives one reward per server day from a drawn cycle. InitAttendanceData compares days, draws a
 * new cycle when needed and sets the due flag through _SetDue. GetReward requires that flag, takes
 * the next entry of the saved list, records the day, saves, grants and then lets a routine close
 * the screen. Rewards are taken in list order, so the number taken is also the index of the next
 * one.
 */
#include "game/quests/attendance/AttendanceController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/Draw.h"
#include "game/data/tables/AttendanceNormalRewardData.h"
#include "game/data/tables/ConstantData.h"
#include "game/framework/Util.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/WASServerClient.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ValueParams.h"
#include "game/ui/words/Holds.h"
#include "game/ui/words/Server.h"

COMPONENT(AttendanceController)

static DataObject::LocalAttendance& savedAttendance() { return LocalUserInfo::Instance()->Attendance; }

bool AttendanceController::IsActiveAttendance() const { return WASServerClient::Instance().IsConnectNetwork(); }
bool AttendanceController::IsAttendanceSpecialRewardOn() const { return savedAttendance().buypackageTime > 0; }

int AttendanceController::CurrentRewardCount() const {
    return int(
        std::ranges::count(savedAttendance().normalRewardList, 1, &DataObject::LocalAttendanceRewardData::getReward));
}
// With 2 taken and one due this is index 2. After taking it the count is 3 and the flag is off, so
// the index stays 2 and the screen keeps pointing at today. With nothing taken and nothing due it
// stops at 0.
int AttendanceController::CurrentRewardIdx() const {
    return _canGetNormalAttendanceReward ? CurrentRewardCount() : std::max(CurrentRewardCount() - 1, 0);
}

/// Not under the player's fingers.
void AttendanceController::BeginDay() {
    // An open screen catches up later, as its OnCloseEnd calls InitAttendanceData.
    if (!UIManager::Instance().IsOpen(E_UIType::AttendanceUI)) InitAttendanceData();
}

void AttendanceController::InitAttendanceData() {
    // Without server time the cycle and the due flag stay as they were.
    if (!GameTimer::Instance().IsSyncTimeServer()) return;
    DataObject::LocalAttendance& saved = savedAttendance();
    const GameTimer& timer = GameTimer::Instance();
    bool isFirstDay = saved.startAttendanceDate == 0;
    if (isFirstDay) saved.startAttendanceDate = timer.StartCurrentDayTime();
    // Compares starts of days and not elapsed hours: a reward taken late yesterday makes today
    // due.
    bool isDue = GameTimer::startOfDay(saved.getRewardTime) < timer.StartCurrentDayTime();
    bool fitsTable =
        int(saved.normalRewardList.size()) == CSVDataManager::Instance().GetAttendanceNormalRewardEndSlotIdx();
    // A finished cycle is replaced only once a new day is due, so its last day still shows the
    // rewards as taken. A first day, or a list whose length differs from the table, redraws at
    // once.
    if (isFirstDay || !fitsTable || (isDue && RemainRewardCount() <= 0)) _ResetAttendanceNormalReward();
    // The second test keeps GetReward's index inside the list.
    _SetDue(isDue && CurrentRewardCount() < int(saved.normalRewardList.size()));
}

// Draws one row for each slot, counted from 1, by the weight in select_rate. A slot whose draw
// finds nothing adds no day, and the cycle ends at ONE_CYCLE_REWARD_COUNT days.
void AttendanceController::_ResetAttendanceNormalReward() {
    CSVDataManager& tables = CSVDataManager::Instance();
    std::vector<int> days;
    int lastSlot = tables.GetAttendanceNormalRewardEndSlotIdx();
    for (int slot = 1; slot <= lastSlot && days.size() < ONE_CYCLE_REWARD_COUNT; slot++)
        if (auto row = drawByWeight(tables.GetAttendanceNormalRewardDatas(slot),
                                    &CSVData::AttendanceNormalRewardData::select_rate))
            days.push_back(row->id);
    int faithful = tables.constantData().playtime_eventreward_traveler_id;
    savedAttendance().getRewardTime = 0;
    LocalUserInfo::Instance()->ResetAttendanceNormalRewardList(
        days, !TravelerController::Instance()->IsHaveTravelerAndTicket(faithful));
}

// The flag and the alarm change together here. Without a GamePlayManager the flag is still set.
void AttendanceController::_SetDue(bool isDue) {
    _canGetNormalAttendanceReward = isDue;
    if (auto game = GamePlayManager::Instance())
        game->GameAlarmController().UpdateAlarm(E_AlarmType::Attendance, isDue, E_AlarmActiveInfo::Red);
}

void AttendanceController::GetReward(Ref<Object> from) {
    if (!_canGetNormalAttendanceReward) return;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // The index has to be read before the mark below, which raises the count by one.
    DataObject::LocalAttendanceRewardData& today = player.Attendance.normalRewardList.at(size_t(CurrentRewardCount()));
    today.getReward = 1;
    // Cleared before anything is granted, so a repeated call returns at the top.
    _SetDue(false);
    player.Attendance.getRewardTime = GameTimer::Instance().StartCurrentDayTime();
    // The taken mark and the day are saved before the grant.
    player.SaveAttendanceData();
    grant(DefsFunc::CreateRewardInfo(today.reward_type, today.reward_id, today.reward_amount),
          {E_GetItemRoute::Attendence, {{E_GetItemPrice::Attendence}}, Pebblestone::Util::GetRandomStringKey(5), from});
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::DailyAttendance, 0);
    player.DoImmediatelyUpdateUserData();
    _ShowAttendanceResult();
}

// GetReward does not wait for this. The two holds are locals of the routine, so touches and back
// key stay blocked until it ends, after the screen was told to close.
Routine AttendanceController::_ShowAttendanceResult() {
    Hold touches = blockTouches(), backKey = blockBackKey();
    co_await gameSeconds(1.3);
    UIManager::Instance().Close(E_UIType::AttendanceUI);
}

void AttendanceController::OpenAttendanceUI() {
    // The 1 makes AttendanceUI claim as soon as it has opened; 0 would choose its delayed way.
    if (isOnlineOrTell()) UIManager::Instance().Show(E_UIType::AttendanceUI, UI::UIParamInt{1});
}
