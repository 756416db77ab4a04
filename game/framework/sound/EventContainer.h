#pragma once

#include "engine/template/Template.h"
#include "game/framework/sound/AudioEvent.h"

/// The one copy of a sound event that all who play its template share. It may be kept after SoundManager has let go of
/// it; then it is silent.
class EventContainer {
public:
    EventContainer(const Asset<Template>& audioPrefab, Ref<Object> eventPivot)
        : audioPrefab(audioPrefab)
        , audioInstance(&audioPrefab->make<Pebblestone::Sound::AudioEvent>(eventPivot)) {}

    const Asset<Template> audioPrefab;
    const Ref<Pebblestone::Sound::AudioEvent> audioInstance;
    Ref<Object> target; ///< at which it was played last; none when it is flat, somewhere else or stopped

    void Play(const Pebblestone::Sound::SoundSpot& spot);
    void UpdateVolumeRatio(float ratio);
    void UpdatePanner(float pan); ///< -1 left to 1 right
    void Stop();

private:
    float _curVolumeRatio = 1, _curPanner = 0;
};
