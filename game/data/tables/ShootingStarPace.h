#pragma once

#include "engine/math/Random.h"

namespace CSVData {

/// How a game of catching stars speeds up, for rows with the columns `shootingstar_…`: a first phase until its middle,
/// then a second (`isEnd`). Get… is how much a value changes over the phase, Get…AddVec what it is when that begins.
template <class Row> class ShootingStarPace {
public:
    float GetStandardTime(bool isEnd) const {
        return change(isEnd, 0, row().shootingstar_mid_play_time, row().shootingstar_end_play_time);
    }
    /// Seconds into the phase.
    float GetPassedTime(float passedTime) const {
        auto middle = float(row().shootingstar_mid_play_time);
        return passedTime > middle ? passedTime - middle : passedTime;
    }

    float GetMakeTime(bool isEnd) const {
        return change(isEnd, row().shootingstar_first_make_time, row().shootingstar_mid_make_time,
                      row().shootingstar_end_make_time);
    }
    float GetMakeTimeAddVec(bool isEnd) const {
        return isEnd ? row().shootingstar_mid_make_time : row().shootingstar_first_make_time;
    }
    float GetSpeed(bool isEnd) const {
        return change(isEnd, row().shootingstar_first_speed, row().shootingstar_mid_speed,
                      row().shootingstar_end_speed);
    }
    float GetSpeedAddVec(bool isEnd) const {
        return float(isEnd ? row().shootingstar_mid_speed : row().shootingstar_first_speed);
    }
    float GetNormalRate(bool isEnd) const {
        return change(isEnd, row().shootingstar_first_normal_rate, row().shootingstar_mid_normal_rate,
                      row().shootingstar_end_normal_rate);
    }
    float GetNormalRateAddVec(bool isEnd) const {
        return float(isEnd ? row().shootingstar_mid_normal_rate : row().shootingstar_first_normal_rate);
    }
    float GetTrashRate(bool isEnd) const {
        return change(isEnd, row().shootingstar_first_trash_rate, row().shootingstar_mid_trash_rate,
                      row().shootingstar_end_trash_rate);
    }
    float GetTrashRateAddVec(bool isEnd) const {
        return float(isEnd ? row().shootingstar_mid_trash_rate : row().shootingstar_first_trash_rate);
    }
    float GetItemRate(bool isEnd) const {
        return change(isEnd, row().shootingstar_first_item_rate, row().shootingstar_mid_item_rate,
                      row().shootingstar_end_item_rate);
    }
    float GetItemRateAddVec(bool isEnd) const {
        return float(isEnd ? row().shootingstar_mid_item_rate : row().shootingstar_first_item_rate);
    }

    /// Stars that fall at once, drawn anew each time.
    int GetStarMakeCnt(bool isEnd) const {
        int fewest = isEnd ? row().shootingstar_make_mid_count : row().shootingstar_make_min_count;
        int most = isEnd ? row().shootingstar_make_max_count : row().shootingstar_make_mid_count;
        return engine::dice().range(fewest, most + 1);
    }

private:
    const Row& row() const { return static_cast<const Row&>(*this); }
    template <class Value> static float change(bool isEnd, Value first, Value middle, Value end) {
        return float(isEnd ? end - middle : middle - first);
    }
};

} // namespace CSVData
