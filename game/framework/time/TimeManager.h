#pragma once

#include "engine/time/Clocks.h"

#include <string>

/// The time of the game, by which the world moves, and how players read a number of seconds.
class TimeManager {
public:
    static TimeManager& Instance();

    double time() const { return engine::clocks().game(); }
    float deltaTime() const { return engine::clocks().gameDelta(); }
    void SetCustomTimeScale(float scale) { engine::clocks().setGameScale(scale); }

    /// "3 days 2 hours" with two units. The largest come first, those that are 0 are left out. With fewer
    /// units than were allowed it ends in a blank.
    std::string GetTimeStringCombine(int sec, int combine_count) const;
    std::string GetTimeStringCombineOnlyNumber(int sec) const;               ///< "02:05:09"
    std::string GetTimeStringCombineOnlyNumberByMinuteSecond(int sec) const; ///< "125:09"
};
