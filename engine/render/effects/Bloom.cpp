/*
 * Sets how strong the look's bloom is; 0 skips its passes altogether.
 */
#include "engine/render/effects/Bloom.h"

#include "engine/render/effects/PictureLook.h"

namespace engine {

COMPONENT(Bloom)

void Bloom::addTo(PictureLook& look) const { look.bloom = strength; }

} // namespace engine
