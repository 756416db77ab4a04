/*
 * Carries out what a new day changes for the player. CheckNewDay finds it by comparing the saved
 * attendance with the server's time, BeginNextDay is for a midnight that passes during play. Both
 * mark the attendance, check the retention, save and read the daily resets; only BeginNextDay also
 * tells the features' controllers.
 */
#include "game/framework/time/GameTimer.h"

#include "game/events/puzzles/PersonalEventController.h"
#include "game/net/DailyResetDataController.h"
#include "game/platform/LogManager.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/social/HealingPointController.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

// What a new day means to the player and to the features.

int GameTimer::GetRetentionDay() const {
    // Counts full spans of 24 hours up to the time last told, not calendar days: from 23:00 to
    // 01:00 is 0 here, but 1 in checkRetention.
    return int((_startTime - LocalUserInfo::Instance()->User.firstLoginTime) / ONE_DAY);
}

/// Tells the makers when a player is back one, two, seven and thirty days after the first one.
static void checkRetention(DataObject::User& user, double day) {
    if (user.firstLoginTime == 0) return;
    // Both times are brought back to 00:00, so the quotient is a whole number that can be compared
    // exactly.
    double daysSinceFirst =
        (GameTimer::startOfDay(day) - GameTimer::startOfDay(user.firstLoginTime)) / GameTimer::ONE_DAY;
    for (int days : {1, 2, 7, 30})
        if (daysSinceFirst == days) {
            LogManager::SimpleEvent("d" + std::to_string(days));
            user.checkRetention = days;
        }
}

static void readDailyResets() {
    if (auto resets = DailyResetDataController::Instance()) resets->GetDailyResetData();
}

bool GameTimer::CheckNewDay() {
    if (!_bSyncTimeServer) return false;
    // Set before the early return, since the next midnight is needed on a day already counted too.
    _nextDayTime = startOfDay(_startTime) + ONE_DAY;
    auto player = LocalUserInfo::Instance();
    DataObject::User& user = player->User;
    if (startOfDay(user.lastAttendanceTime) == startOfDay(_startTime)) return false;

    player->IsNewDayAttendance = true;
    user.lastAttendanceTime = _startTime;
    user.isBannerOneDayCheckToggleOn = false;
    user.isInviteSocialPopup = false;
    user.oneDayPopupList.clear();
    checkRetention(user, _startTime);
    // Saved after checkRetention, which may have written to the user.
    player->SaveLocalUserData();
    readDailyResets();
    return true;
}

void GameTimer::BeginNextDay() {
    // Takes the midnight that was due as today and moves the next one on by exactly one day,
    // whatever the clock says.
    double today = std::exchange(_nextDayTime, _nextDayTime + ONE_DAY);
    auto player = LocalUserInfo::Instance();
    player->IsNewDayAttendance = true;
    // Midnight itself will do, as CheckNewDay compares only the days.
    player->User.lastAttendanceTime = today;
    checkRetention(player->User, today);
    player->SaveLocalUserData();

    if (auto attendance = AttendanceController::Instance();
        attendance && !UIManager::Instance().IsOpen(E_UIType::AttendanceUI)) // not under the player's fingers
        attendance->InitAttendanceData();
    if (auto requests = DailyRequestQuestController::Instance()) requests->CheckNextDay();
    if (auto social = SocialController::Instance()) social->CheckNextDay();
    if (auto healing = HealingPointController::Instance()) healing->CheckNextDay();
    if (auto puzzles = PersonalEventController::Instance()) puzzles->CheckNextDay();
    readDailyResets();
}
