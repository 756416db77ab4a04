/*
 * Hands its colour to the look, where the last vignette to run wins.
 */
#include "engine/render/effects/Vignette.h"

#include "engine/render/effects/PictureLook.h"

namespace engine {

COMPONENT(Vignette)

void Vignette::addTo(PictureLook& look) const { look.vignette = color; }

} // namespace engine
