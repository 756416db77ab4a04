#pragma once

#include "game/framework/sound/AudioEvent.h"

namespace Pebblestone::Sound {

/// Plays all its layers: one after another, each beginning while the one before fades out, or all at once.
class AudioEventSequence : public AudioEvent {
public:
    FIELDS(AudioEventSequence, playAll)

    bool playAll = false;

    void Play(const SoundSpot& spot) override;

protected:
    void onCreate() override { maxPlaybackCount = int(layers.size()); }
};

} // namespace Pebblestone::Sound
