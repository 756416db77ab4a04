/*
 * Saturates the look by what `grayScale` leaves: 0.25 gives 0.75. Threshold 1 darkens by 0.
 */
#include "engine/render/effects/BlackAndWhite.h"

#include "engine/render/effects/PictureLook.h"

namespace engine {

COMPONENT(BlackAndWhite)

void BlackAndWhite::addTo(PictureLook& look) const {
    look.saturate(1 - grayScale);
    look.darken(1 - shadowTreshold);
}

} // namespace engine
