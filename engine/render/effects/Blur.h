#pragma once

#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Blurs all of the world, behind a window that wants to be read.
class Blur : public PostEffect {
public:
    FIELDS(Blur, radius)
    float radius = 12; ///< in units of the screen
    void addTo(PictureLook& look) const override;
};

} // namespace engine
