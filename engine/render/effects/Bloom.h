#pragma once

#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Light spreads around what shines brightly: fire, lanterns, the sun on the water.
class Bloom : public PostEffect {
public:
    FIELDS(Bloom, strength)
    float strength = 0.4f;
    void addTo(PictureLook& look) const override;
};

} // namespace engine
