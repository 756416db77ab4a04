/*
 * Plays a sound prefab at the animator's object once per visit to a state: entry loads it,
 * progress starts it, and leaving or disabling stops it if exitStop is set. Without a prefab
 * nothing happens.
 */
#include "game/actors/states/SoundBehaviors.h"

#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"

COMPONENT(PlayAudioEventBehavior)

static Ref<SoundManager> soundsFor(const Asset<Template>& event) { return event ? SoundManager::Instance() : nullptr; }

void PlayAudioEventBehavior::onEnter(Animator&) {
    _isPlayed = false;
    if (auto sounds = soundsFor(audioEventPrefab)) sounds->ambientController->LoadAmbientSound(audioEventPrefab);
}

void PlayAudioEventBehavior::onPlay(Animator&, float progress) {
    // Marked before the sounds are looked up, so a failed try isn't repeated until the next entry.
    if (progress < targetNormalizedTime || std::exchange(_isPlayed, true)) return;
    if (auto sounds = soundsFor(audioEventPrefab))
        sounds->ambientController->PlayAmbientSound(audioEventPrefab, object());
}

void PlayAudioEventBehavior::_Stop() {
    if (auto sounds = soundsFor(audioEventPrefab); sounds && exitStop)
        sounds->ambientController->RemoveAmbientSound(audioEventPrefab, object());
}
