#pragma once

#include "game/data/tables/MiniGameConstantData.h"

/// What falls at one moment of the star game. It grows harder in two phases, and then stays so.
struct StarWave {
    int count = 0;
    float interval = 0;          ///< seconds until the next
    float normal = 0, trash = 0; ///< weights
    float speed = 0;

    static StarWave at(float passedTime, const CSVData::MiniGameConstantData& rules);
};
