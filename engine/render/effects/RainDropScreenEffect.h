#pragma once

#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Drops run down the lens.
class RainDropScreenEffect : public PostEffect {
public:
    FIELDS(RainDropScreenEffect, size, speed, distortion)
    float size = 1, speed = 0.25f;
    float distortion = 0;                ///< how strongly each bends what is behind it, up to 1
    static constexpr double round = 610; ///< seconds times `speed`, after which all drops lie as at first
    void addTo(PictureLook& look) const override;
};

} // namespace engine
