/*
 * Derives the current time from a start time and the counter's advance since then. StartAt sets
 * both together, as one without the other would make the clock jump.
 */
#include "game/framework/time/GameTimer.h"

#include "engine/device/Log.h"

COMPONENT(GameTimer)

double GameTimer::startOfDay(double time) { return std::floor(time / GameTimer::ONE_DAY) * GameTimer::ONE_DAY; }

// Started at 1000 with the counter at 50, a counter of 80 gives 1030.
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

void GameTimer::StopSyncServerTime() {
    _bSyncTimeServer = false;
    // No real day is 0, so the first CheckNewDay after the next sync answers true.
    _day = 0;
}

bool GameTimer::CheckNewDay() {
    if (!_bSyncTimeServer) return false;
    const double today = StartCurrentDayTime();
    return std::exchange(_day, today) != today;
}
