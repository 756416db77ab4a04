/*
 * Passes its sound event, together with its own object, to the ambient controller. The event is
 * loaded on creation, ahead of the first Play(). Stop() names the same pair, as that is how the
 * playing entry is found.
 */
#include "game/framework/sound/AmbientAudioController.h"

#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"

namespace Pebblestone::Sound {

COMPONENT(AmbientAudioController)

void AmbientAudioController::onCreate() {
    if (auto sounds = SoundManager::Instance()) sounds->ambientController->LoadAmbientSound(soundPrefab);
}

void AmbientAudioController::Play() {
    if (auto sounds = SoundManager::Instance()) sounds->ambientController->PlayAmbientSound(soundPrefab, object());
}

void AmbientAudioController::Stop() {
    if (auto sounds = SoundManager::Instance()) sounds->ambientController->RemoveAmbientSound(soundPrefab, object());
}

} // namespace Pebblestone::Sound
