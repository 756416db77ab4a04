/*
 * Turns temperature and tint into one factor per colour channel, multiplied onto earlier colour
 * changes.
 */
#include "engine/render/effects/WhiteBalance.h"

#include "engine/render/effects/PictureLook.h"

namespace engine {

COMPONENT(WhiteBalance)

void WhiteBalance::addTo(PictureLook& look) const {
    // Temperature 1 without tint gives 1.15, 1 and 0.8.
    look.multiply({1 + 0.15f * temperature + 0.05f * tint, 1 - 0.1f * tint, 1 - 0.2f * temperature + 0.05f * tint});
}

} // namespace engine
