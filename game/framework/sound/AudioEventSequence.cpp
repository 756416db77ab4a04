/*
 * Starts the layers in one call; in sequence, their trigger delays set them apart.
 */
#include "game/framework/sound/AudioEventSequence.h"

namespace Pebblestone::Sound {

COMPONENT(AudioEventSequence)

void AudioEventSequence::Play(const SoundSpot& spot) {
    Ref<AudioLayer> before;
    for (const Ref<AudioLayer>& layer : layers) {
        // A delay of 1, a clip of 5 and a fade of 0.5 make the next delay 5.5.
        if (!playAll && before)
            layer->triggerDelay = before->triggerDelay + lengthOf(before->clip) - before->fadeOutTime;
        _PlayLayer(*layer, spot);
        before = layer;
    }
}

} // namespace Pebblestone::Sound
