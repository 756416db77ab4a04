#pragma once

#include "engine/fields/Fields.h"
#include "engine/math/Color.h"

namespace engine {

/// What surrounds everything in the world: light from the sky and the ground, fog, wind, the colours of the water.
/// The renderer has one; weather and the day clock change it while the game runs.
struct Surroundings {
    Color skyLight = Color::fromText("#95a8b7"), groundLight = Color::fromText("#a69072"); ///< from above and below
    Color skyTop = Color::fromText("#8ecbe6"), skyHorizon = Color::fromText("#cfe9e6");    ///< by day
    Color nightTop = Color::fromText("#1c2450"), nightHorizon = Color::fromText("#4a5a8c");
    float night = 0;   ///< 0 by day, 1 by night: the sky's colours, and how brightly things glow
    float rainbow = 0; ///< how clearly one stands in the sky, up to 1

    bool fog = true;
    Color fogColor = Color::fromText("#cfe9e6");
    float fogStart = 46, fogEnd = 120; ///< distances from the camera

    Vec3 wind{0.6f, 0, 0.3f}; ///< its direction times its strength

    Color shallowWater = Color::fromText("#a8ebe0"), deepWater = Color::fromText("#4fb4c6");
    float waterLevel = -1.3f; ///< of the sea, where it meets the shores

    float glowing() const { return lerp(0.2f, 1, night); } ///< how brightly all that glows does

    FIELDS(Surroundings, skyLight, groundLight, skyTop, skyHorizon, nightTop, nightHorizon, night, rainbow, fog,
           fogColor, fogStart, fogEnd, wind, shallowWater, deepWater, waterLevel)
};

} // namespace engine
