/*
 * Sets the look's blur radius; up to 1, the picture stays sharp.
 */
#include "engine/render/effects/Blur.h"

#include "engine/render/effects/PictureLook.h"

namespace engine {

COMPONENT(Blur)

void Blur::addTo(PictureLook& look) const { look.blur = radius; }

} // namespace engine
