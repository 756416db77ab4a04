#include "game/framework/time/GameTimer.h"

#include "engine/device/Log.h"
#include "game/framework/loop/GamePlayManager.h"

COMPONENT(GameTimer)

double GameTimer::startOfDay(double time) { return std::floor(time / GameTimer::ONE_DAY) * GameTimer::ONE_DAY; }

double GameTimer::CurrentTime() const { return _startTime + clocks().real() - _startRealtime; }
double GameTimer::StartCurrentDayTime() const { return startOfDay(CurrentTime()); }
bool GameTimer::IsCompareToday(double time) const { return startOfDay(time) == StartCurrentDayTime(); }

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

/// After a long sleep that passes several days, each takes a frame.
void GameTimer::onLateFrame() {
    if (!_bSyncTimeServer || RemainNextDay() >= 0) return;
    if (auto game = GamePlayManager::Instance(); game && game->IsGamePlay()) BeginNextDay();
}
