/*
 * Picks one scale by weighted chance whenever the object is enabled.
 */
#include "game/scenery/motion/RandomScale.h"

#include "engine/math/Random.h"

COMPONENT(RandomScale)

float RandomScale::ScaleFor(float draw) const {
    float sum = 0;
    // With weights of 1 and 3, a draw of 2.5 passes the first sum, 1, and takes the second entry
    // at 4.
    for (const RandScaleWeight& entry : _randScales)
        if ((sum += entry.weight) >= draw) return entry.scale;
    // Reached with an empty list, or a draw above the whole sum.
    return _randScales.empty() ? 1 : _randScales.front().scale;
}

void RandomScale::onEnable() {
    float totalWeight = 0;
    for (const RandScaleWeight& entry : _randScales) totalWeight += entry.weight;
    transform().setLocalScale(ScaleFor(dice().range(0.f, totalWeight)));
}
