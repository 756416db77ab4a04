/*
 * Enabling a listener puts it in place of the one before.
 */
#include "engine/audio/AudioListener.h"

#include "engine/audio/Audio.h"

namespace engine {

COMPONENT(AudioListener)

void AudioListener::onEnable() { audio().listener_ = this; }

} // namespace engine
