#pragma once

#include "game/data/tables/MiniGameConstantData.h"

#include <array>

/// One cast: a marker sweeps over three zones until it is stopped. Places are shares of the gauge's width.
struct FishingGauge {
    std::array<float, 4> bounds{};
    float speed = 0, sweepSeconds = 1;

    /// The gauge of one of three casts: zones by chance, and a marker that is faster each time.
    static FishingGauge forCast(int cast, const CSVData::MiniGameConstantData& rules);
    void sweep(float dt);
    float marker() const;
    int gradeAt(float place) const; ///< 3 in the middle zone, 2 beside it, else 1

    float time = 0;
    bool movesRight = true;
};
