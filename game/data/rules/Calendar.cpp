#include "game/data/rules/Calendar.h"

#include "game/framework/time/GameTimer.h"

double DefsFunc::GetNextResetTime() {
    auto today = int64_t(GameTimer::Instance().CurrentTime() / GameTimer::ONE_DAY);
    constexpr int64_t firstDay = 3; // 1 January 1970 was a Thursday, three days after Monday
    int64_t sinceMonday = (today + firstDay) % 7;
    return double(today - sinceMonday + 7) * GameTimer::ONE_DAY;
}
