#pragma once

#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Only what lies at a certain distance is sharp, as through a large lens.
class DepthOfField : public PostEffect {
public:
    FIELDS(DepthOfField, focusDistance, focalLength, aperture, showsBlades, bladeCount, bladeCurvature, bladeRotation)
    float focusDistance = 10;
    float focalLength = 3; ///< millimetres; up to 300, the more the softer
    float aperture = 3;    ///< the smaller the softer
    /// Lights out of focus become small discs, shaped by the blades of the aperture. It costs more than a soft blur.
    bool showsBlades = false;
    float bladeCount = 5;
    float bladeCurvature = 1; ///< 0 straight to 1 round
    float bladeRotation = 0;  ///< degrees
    void addTo(PictureLook& look) const override;

private:
    std::vector<Vec4> kernel() const;
};

} // namespace engine
