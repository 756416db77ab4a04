/*
 * Adds three steps to the look, in this order: filter times brightness, then contrast, then
 * saturation.
 */
#include "engine/render/effects/ColorAdjustments.h"

#include "engine/render/effects/PictureLook.h"

namespace engine {

COMPONENT(ColorAdjustments)

void ColorAdjustments::addTo(PictureLook& look) const {
    look.multiply(Vec3{filter.r, filter.g, filter.b} * brightness);
    look.contrast(contrast);
    look.saturate(saturation);
}

} // namespace engine
