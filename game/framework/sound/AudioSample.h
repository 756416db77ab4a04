#pragma once

#include "engine/audio/AudioSource.h"
#include "game/framework/sound/AudioLayer.h"
#include "game/framework/sound/SoundSpot.h"

namespace Pebblestone::Sound {

/// Plays one sound at a time. SoundManager lends it out, and has it back when the sound is over.
class AudioSample : public Component {
public:
    FIELDS(AudioSample, audioSource)

    Ref<AudioSource> audioSource;

    void Play(AudioLayer& layer, int priority, Ref<MixerGroup> group, const SoundSpot& spot);
    void Pause() { audioSource->pause(); }
    void UnPause() { audioSource->resume(); }
    void Stop(); ///< fades out first
    void Despawn();

    void ResetVolume();
    void UpdateVolume(float volume);
    void UpdateVolumeRatio(float ratio); ///< a factor set from outside
    void UpdatePanner(float pan);        ///< -1 left to 1 right

    Ref<AudioLayer> curPlayedLayer() const { return _curPlayedLayer; } ///< none once its event is gone
    double playStartTime() const { return _playStartTime; }

protected:
    void onLateFrame() override;

private:
    Routine _StopAt(float time);
    Routine _FadeIn(float delay, float volume, float time);
    Routine _FadeOut(float time);

    Ref<AudioLayer> _curPlayedLayer;
    Ref<Object> _target; ///< followed while it plays
    double _playStartTime = 0;
    float _curVolume = 1, _curVolumeRatio = 1;
    Routine _fade, _stop;
};

} // namespace Pebblestone::Sound
