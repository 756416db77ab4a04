/*
 * Keeps time by storing a start time together with the real clock's reading at that moment, and
 * adding what the clock has gained since. Days are found by rounding down to whole multiples of
 * ONE_DAY.
 */
#include "game/shell/GameTimer.h"

COMPONENT(GameTimer)

static double startOfDay(double time) { return std::floor(time / GameTimer::ONE_DAY) * GameTimer::ONE_DAY; }

double GameTimer::CurrentTime() const { return _startTime + clocks().real() - _startRealtime; }

double GameTimer::StartCurrentDayTime() const { return startOfDay(CurrentTime()); }

// Both sides are rounded down to midnight before they are compared: 90000 and 170000 both give
// 86400, so they count as one day.
bool GameTimer::IsCompareToday(double time) const { return startOfDay(time) == StartCurrentDayTime(); }

void GameTimer::StartLocalTime() { StartAt(clocks().device()); }

void GameTimer::StartAt(double time) {
    _startTime = time;
    _startRealtime = clocks().real();
}

void GameTimer::UpdateTimerServer() {
    _bSyncTimeServer = true;
    CheckNewDay();
}

bool GameTimer::CheckNewDay() {
    if (!_bSyncTimeServer) return false;
    _nextDayTime = startOfDay(_startTime) + ONE_DAY;
    return true;
}
