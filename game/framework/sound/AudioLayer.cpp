/*
 * Holds only the component macro, as the layer is plain data.
 */
#include "game/framework/sound/AudioLayer.h"

namespace Pebblestone::Sound {

COMPONENT(AudioLayer)

} // namespace Pebblestone::Sound
