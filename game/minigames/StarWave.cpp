/*
 * Works out a star wave for a moment of play by adding a growing share of the phase's increase to
 * its starting value.
 */
#include "game/minigames/StarWave.h"

#include <algorithm>

StarWave StarWave::at(float passedTime, const CSVData::MiniGameConstantData& rules) {
    bool isEnd = passedTime > float(rules.shootingstar_mid_play_time);
    float length = rules.GetStandardTime(isEnd);
    // Halfway through a phase the share is 0.5; it stops at 1, and a length of 0 gives 1 without
    // dividing.
    float share = length > 0 ? std::min(rules.GetPassedTime(passedTime) / length, 1.0f) : 1;
    return {.count = rules.GetStarMakeCnt(isEnd),
            .interval = rules.GetMakeTimeAddVec(isEnd) + share * rules.GetMakeTime(isEnd),
            .normal = rules.GetNormalRateAddVec(isEnd) + share * rules.GetNormalRate(isEnd),
            .trash = rules.GetTrashRateAddVec(isEnd) + share * rules.GetTrashRate(isEnd),
            .speed = rules.GetSpeedAddVec(isEnd) + share * rules.GetSpeed(isEnd)};
}
