#pragma once

#include "engine/math/Color.h"
#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Brightness and strength of all colours.
class ColorAdjustments : public PostEffect {
public:
    FIELDS(ColorAdjustments, brightness, contrast, saturation, filter)
    // 1 leaves the picture as it is.
    float brightness = 1;
    float contrast = 1;
    float saturation = 1;
    Color filter; ///< all colours are multiplied by it
    void addTo(PictureLook& look) const override;
};

} // namespace engine
