/*
 * Ties a sound event to the life of its object: it starts on creation, on each enabling or only
 * when called, as playType says.
 */
#pragma once

#include "engine/template/Template.h"
#include "game/Engine.h"

ENUM(SoundPlayType, OnAwake, OnEnable, OnCalled)

namespace Pebblestone::Sound {

/// Plays a sound event at its object.
class AudioEventController : public Component {
public:
    FIELDS(AudioEventController, soundPrefab, playType, onDisableStop)
    OPERATIONS(AudioEventController, Play, Stop)

    void Play();
    void Stop();

protected:
    void onCreate() override;
    void onEnable() override;
    void onDisable() override;

private:
    Asset<Template> soundPrefab;
    SoundPlayType playType = SoundPlayType::OnAwake;
    // When false, disabling leaves the event alone.
    bool onDisableStop = false;
};

} // namespace Pebblestone::Sound
