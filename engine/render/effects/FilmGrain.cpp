/*
 * Sets how strong the look's grain is; 0 leaves it out.
 */
#include "engine/render/effects/FilmGrain.h"

#include "engine/render/effects/PictureLook.h"

namespace engine {

COMPONENT(FilmGrain)

void FilmGrain::addTo(PictureLook& look) const { look.grain = strength; }

} // namespace engine
