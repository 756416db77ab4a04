#pragma once

#include "engine/math/Random.h"

#include <initializer_list>
#include <numeric>

/// The index of one of the weights; the first when all are 0.
inline int drawByWeight(std::initializer_list<int> weights) {
    float drawn = engine::dice().range(0.0f, float(std::accumulate(weights.begin(), weights.end(), 0)));
    int index = 0, sum = 0;
    for (int weight : weights) {
        if (float(sum += weight) >= drawn) return index;
        index++;
    }
    return index - 1;
}
