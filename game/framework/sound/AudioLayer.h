#pragma once

#include "engine/audio/AudioClip.h"
#include "game/Engine.h"

namespace Pebblestone::Sound {

/// One clip of the sound event on the same object. Times are in seconds.
class AudioLayer : public Component {
public:
    FIELDS(AudioLayer, clip, volume, pitch, random, fadeInTime, fadeOutTime, randomPitch, triggerDelay,
           randomTriggerDelay, startOffset, loop, inTime)

    Asset<AudioClip> clip;
    float volume = 1;
    float pitch = 1;
    float random = 0; ///< its weight when one of several layers is drawn
    float fadeInTime = 0;
    float fadeOutTime = 0;        ///< before its end, or when it is stopped
    float randomPitch = 0;        ///< up to this much is added to the pitch
    float triggerDelay = 0;       ///< before it starts
    float randomTriggerDelay = 0; ///< instead of that, up to this much
    float startOffset = 0;        ///< into the clip
    bool loop = false;
    bool inTime = false; ///< starts where it would be had it always played, so that all such loops keep one measure

    int playingSamples = 0; ///< players that it has now
};

} // namespace Pebblestone::Sound
