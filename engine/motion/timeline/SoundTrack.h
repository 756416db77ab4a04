#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/motion/timeline/ClipTrack.h"

namespace engine {

struct SoundClip : TrackClip {
    Asset<AudioClip> sound;
    float volume = 1;
    FIELDS(SoundClip, sound, volume)
};

/// Plays one sound after another on an audio source. A clip lasts as long as its sound, unless it says how long. While
/// the timeline is paused a sound that has begun rings out.
class SoundTrack : public ClipTrack<SoundClip> {
public:
    FIELDS(SoundTrack, target, clip)

    OptionalRef<AudioSource> target;

    void show(double time) override;
    void release() override;

protected:
    void onFieldsSet() override;

private:
    const SoundClip* playing_ = nullptr;
    double shown_ = 0;
};

} // namespace engine
