#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/audio/MixerGroup.h"

namespace engine {

class Voice;

/// Plays one clip at a time, flat or from the place of its object. What is set while it plays is heard from the next
/// frame on. Its times follow the engine's clock, whether or not a sound card can keep up. It stops when its object
/// is hidden.
class AudioSource : public Component {
public:
    FIELDS(AudioSource, clip, group, loop, volume, pitch, pan, startOffset, priority, spatialBlend, minimumDistance,
           maximumDistance)

    Asset<AudioClip> clip;
    OptionalRef<MixerGroup> group;
    bool loop = false;
    float volume = 1;       ///< 0 to 1
    float pitch = 1;        ///< 2 plays it twice as fast and an octave higher
    float pan = 0;          ///< -1 left to 1 right
    float startOffset = 0;  ///< seconds into the clip
    int priority = 128;     ///< 0 to 256; when too many play at once, the lowest are not heard
    float spatialBlend = 0; ///< 0 is flat; 1 comes from the object's place, softer the farther it is from the listener
    float minimumDistance = 3, maximumDistance = 30; ///< full volume within the first, silence beyond the second

    /// From the start offset, `delay` seconds from now. Nothing without a clip.
    void play(float delay = 0);
    void pause();
    void resume(); ///< only what was paused
    void stop();

    /// Also while it waits for its delay.
    bool isPlaying() const { return state_ == State::Playing; }
    bool isStopped() const { return state_ == State::Stopped; } ///< or over, but not paused
    bool waits() const { return delay_ > 0; }                   ///< for its delay
    float time() const { return float(time_); }                 ///< seconds into the clip; 0 when stopped

protected:
    void onDisable() override { stop(); }

private:
    friend class Audio;
    enum class State { Stopped, Playing, Paused };

    /// One frame on. False when it no longer plays.
    bool advance();
    float speed() const { return clamp(pitch, 0.05f, 20.f); }

    State state_ = State::Stopped;
    double time_ = 0, delay_ = 0;
    int begunIn_ = 0;              ///< frame
    std::shared_ptr<Voice> voice_; ///< none while it can't be heard
};

} // namespace engine
