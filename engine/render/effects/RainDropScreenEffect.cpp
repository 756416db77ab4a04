/*
 * Writes the drops into the look, replacing those of an effect before it.
 */
#include "engine/render/effects/RainDropScreenEffect.h"

#include "engine/render/effects/PictureLook.h"
#include "engine/time/Clocks.h"

namespace engine {

COMPONENT(RainDropScreenEffect)

void RainDropScreenEffect::addTo(PictureLook& look) const {
    // Wrapped as a double before it becomes a float, so long running times keep fine steps.
    look.drops = {size, float(std::fmod(clocks().engine() * speed, round)), distortion};
}

} // namespace engine
