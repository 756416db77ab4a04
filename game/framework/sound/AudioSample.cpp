/*
 * Plays one layer on an audio source and goes back to the SoundManager when done. Play() sets up
 * the source and starts up to two routines, one for the fade in and one that calls Stop() in time
 * for the fade out. Stop() fades and then calls Despawn(), which gives up the layer and the
 * target.
 */
#include "game/framework/sound/AudioSample.h"

#include "engine/math/Random.h"
#include "game/framework/sound/SoundManager.h"

namespace Pebblestone::Sound {

COMPONENT(AudioSample)

void AudioSample::Play(AudioLayer& layer, int priority, Ref<MixerGroup> group, const SoundSpot& spot) {
    _curPlayedLayer = &layer;
    layer.playingSamples++;
    _target = spot.target;
    if (spot.position) transform().setPosition(*spot.position);

    AudioSource& source = *audioSource;
    source.clip = layer.clip;
    source.group = group;
    source.priority = priority;
    source.loop = layer.loop;
    auto start = double(layer.startOffset);
    // With an offset of 1, a clock of 10 and a clip of 4 seconds it starts at 3.
    if (layer.inTime) start = std::fmod(start + clocks().engine(), double(lengthOf(layer.clip)));
    source.startOffset = float(start);
    source.pitch = layer.pitch + dice().range(0.f, layer.randomPitch);
    source.spatialBlend = spot.isFlat() ? 0 : 1;
    // Clears the pan and volume ratio that an earlier use may have left.
    ResetVolume();
    UpdateVolume(layer.volume);

    float delay = layer.randomTriggerDelay > 0 ? dice().range(0.f, layer.randomTriggerDelay) : layer.triggerDelay;
    if (layer.fadeInTime > 0) _fade = _FadeIn(delay, layer.volume, layer.fadeInTime);
    _playStartTime = clocks().engine();
    source.play(delay);
    // A clip of 5 seconds that fades for 1 is stopped at 4. A loop has no such routine and plays
    // until Stop() is called.
    if (!layer.loop) _stop = _StopAt(std::max(lengthOf(layer.clip) - layer.fadeOutTime, 0.f));
}

/// Asks the source instead of the clock, as it may have been paused, or play faster or slower.
Routine AudioSample::_StopAt(float time) {
    co_await until(
        [source = audioSource, time] { return source->isStopped() || (!source->waits() && source->time() >= time); });
    Stop();
}

Routine AudioSample::_FadeIn(float delay, float volume, float time) {
    // Silent from the start, so nothing is heard at full volume before the fade begins.
    UpdateVolume(0);
    if (delay > 0) co_await engineSeconds(delay);
    for (float elapsed = 0; elapsed <= time;) {
        elapsed += clocks().delta();
        UpdateVolume(volume * clamp01(elapsed / time));
        co_await nextFrame();
    }
}

void AudioSample::Stop() {
    // Stopped in the moment it started, it has nothing to fade and goes straight back.
    bool startsNow = _playStartTime == clocks().engine();
    if (startsNow || !_curPlayedLayer || !object().active()) return Despawn();
    _stop.stop();
    // A fade in would raise the volume against the fade out.
    _fade.stop();
    _fade = _FadeOut(_curPlayedLayer->fadeOutTime);
}

Routine AudioSample::_FadeOut(float time) {
    // Begins at the present volume, so stopping during a fade in makes no jump.
    float start = _curVolume;
    // A time of 0 skips the loop, and with it the division.
    for (float elapsed = 0; elapsed <= time && time > 0 && audioSource->isPlaying();) {
        elapsed += clocks().delta();
        UpdateVolume(start * (1 - clamp01(elapsed / time)));
        co_await nextFrame();
    }
    co_await engineSeconds(0.1);
    Despawn();
}

void AudioSample::Despawn() {
    // A second call would otherwise lower playingSamples again for the same play.
    if (!object().shown()) return; // it has been back for long
    if (_curPlayedLayer) _curPlayedLayer->playingSamples--;
    _target = nullptr;
    SoundManager::Instance()->DespawnSample(*this);
    _curPlayedLayer = nullptr;
}

void AudioSample::ResetVolume() {
    _curVolume = _curVolumeRatio = 1;
    audioSource->pan = 0;
    UpdateVolume(1);
}

void AudioSample::UpdateVolume(float volume) {
    _curVolume = volume;
    // Fades set the volume and listeners the ratio, so neither overwrites the other: 0.5 of each
    // gives 0.25.
    audioSource->volume = clamp01(_curVolume * _curVolumeRatio);
}

void AudioSample::UpdateVolumeRatio(float ratio) {
    _curVolumeRatio = ratio;
    UpdateVolume(_curVolume);
}

void AudioSample::UpdatePanner(float pan) { audioSource->pan = pan; }

void AudioSample::onLateFrame() {
    // Follows a moving target, but only while it can be heard.
    if (_target && audioSource->volume > 0) transform().setPosition(_target->transform().position());
}

} // namespace Pebblestone::Sound
