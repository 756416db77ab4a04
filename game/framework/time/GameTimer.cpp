#include "game/framework/time/GameTimer.h"

#include "engine/device/Log.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/net/DailyResetDataController.h"
#include "game/platform/LogManager.h"
#include "game/quests/AttendanceController.h"
#include "game/quests/DailyRequestQuestController.h"
#include "game/social/HealingPointController.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(GameTimer)

static double startOfDay(double time) { return std::floor(time / GameTimer::ONE_DAY) * GameTimer::ONE_DAY; }

double GameTimer::CurrentTime() const { return _startTime + clocks().real() - _startRealtime; }
double GameTimer::StartCurrentDayTime() const { return startOfDay(CurrentTime()); }
bool GameTimer::IsCompareToday(double time) const { return startOfDay(time) == StartCurrentDayTime(); }

int GameTimer::GetRetentionDay() const {
    return int((_startTime - LocalUserInfo::Instance()->User.firstLoginTime) / ONE_DAY);
}

void GameTimer::StartServerTime(const std::string& serverDate) {
    std::optional<double> time = ConvertServerTime(serverDate);
    if (!time) return log(Level::Error, "the server tells a time that is none: " + serverDate);
    StartAt(*time);
    _bSyncTimeServer = true;
}

void GameTimer::StartLocalTime() { StartAt(clocks().device()); }

void GameTimer::StartAt(double time) {
    _startTime = time;
    _startRealtime = clocks().real();
}

void GameTimer::UpdateTimerServer() {
    _bSyncTimeServer = true;
    CheckNewDay();
}

/// Tells the makers when a player is back one, two, seven and thirty days after the first one.
static void checkRetention(DataObject::User& user, double day) {
    if (user.firstLoginTime == 0) return;
    double daysSinceFirst = (startOfDay(day) - startOfDay(user.firstLoginTime)) / GameTimer::ONE_DAY;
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
    player->SaveLocalUserData();
    readDailyResets();
    return true;
}

/// After a long sleep that passes several days, each takes a frame.
void GameTimer::onLateFrame() {
    if (!_bSyncTimeServer || RemainNextDay() >= 0) return;
    if (auto game = GamePlayManager::Instance(); game && game->IsGamePlay()) BeginNextDay();
}

void GameTimer::BeginNextDay() {
    double today = std::exchange(_nextDayTime, _nextDayTime + ONE_DAY);
    auto player = LocalUserInfo::Instance();
    player->IsNewDayAttendance = true;
    player->User.lastAttendanceTime = today;
    checkRetention(player->User, today);
    player->SaveLocalUserData();

    if (auto attendance = AttendanceController::Instance();
        attendance && !UIManager::Instance().IsOpen(E_UIType::AttendanceUI)) // not under the player's fingers
        attendance->InitAttendanceData();
    if (auto requests = DailyRequestQuestController::Instance()) requests->CheckNextDay();
    if (auto social = SocialController::Instance()) social->CheckNextDay();
    if (auto healing = HealingPointController::Instance()) healing->CheckNextDay();
    readDailyResets();
}
