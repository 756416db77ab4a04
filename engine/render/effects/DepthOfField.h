#pragma once

#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Only what lies at a certain distance is sharp, as through a large lens.
class DepthOfField : public PostEffect {
public:
    FIELDS(DepthOfField, focusDistance, focalLength, aperture)
    float focusDistance = 10;
    float focalLength = 3; ///< millimetres; up to 300, the more the softer
    float aperture = 3;    ///< the smaller the softer
    void addTo(PictureLook& look) const override;
};

} // namespace engine
