#pragma once

#include "engine/template/Template.h"
#include "game/Engine.h"

namespace Pebblestone::Sound {

/// Lets its object sound from near by, from Play() until it is stopped or hidden.
class AmbientAudioController : public Component {
public:
    FIELDS(AmbientAudioController, soundPrefab)
    OPERATIONS(AmbientAudioController, Play, Stop)

    void Play();
    void Stop();

protected:
    void onCreate() override;
    void onDisable() override { Stop(); }

private:
    Asset<Template> soundPrefab;
};

} // namespace Pebblestone::Sound
