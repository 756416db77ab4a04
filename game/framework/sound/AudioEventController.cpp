/*
 * Loads its sound event on creation and plays it at its own object, by itself or when called.
 * Play() and Stop() pass the same object, and do nothing without a SoundManager.
 */
#include "game/framework/sound/AudioEventController.h"

#include "game/framework/sound/SoundManager.h"

namespace Pebblestone::Sound {

COMPONENT(AudioEventController)

void AudioEventController::onCreate() {
    if (auto sounds = SoundManager::Instance()) sounds->LoadEvent(soundPrefab);
    // An object created disabled stays silent, and enabling it later does not make up for this.
    if (enabled() && playType == SoundPlayType::OnAwake) Play();
}

void AudioEventController::onEnable() {
    if (playType == SoundPlayType::OnEnable) Play();
}

void AudioEventController::onDisable() {
    if (onDisableStop) Stop();
}

void AudioEventController::Play() {
    if (auto sounds = SoundManager::Instance()) sounds->PlayEvent(soundPrefab, object());
}

void AudioEventController::Stop() {
    if (auto sounds = SoundManager::Instance()) sounds->StopEvent(soundPrefab, &object());
}

} // namespace Pebblestone::Sound
