/*
 * Passes play, stop, volume and pan on to the layers of one shared sound event. The last ratio and
 * pan are remembered, so that an unchanged value costs no search through the players.
 */
#include "game/framework/sound/EventContainer.h"

#include "game/framework/sound/SoundManager.h"

void EventContainer::Play(const Pebblestone::Sound::SoundSpot& spot) {
    if (!audioInstance) return;
    target = spot.target;
    audioInstance->Play(spot);
    // After a ratio of 0.4 this sends 1 to the layers; if it was 1 already, nothing is sent.
    UpdateVolumeRatio(1);
    UpdatePanner(0);
}

void EventContainer::UpdateVolumeRatio(float ratio) {
    if (!audioInstance || ratio == _curVolumeRatio) return;
    _curVolumeRatio = ratio;
    for (const auto& layer : audioInstance->layers) SoundManager::Instance()->UpdateVolumeRatio(*layer, ratio);
}

void EventContainer::UpdatePanner(float pan) {
    if (!audioInstance || pan == _curPanner) return;
    _curPanner = pan;
    for (const auto& layer : audioInstance->layers) SoundManager::Instance()->UpdatePanner(*layer, pan);
}

void EventContainer::Stop() {
    target = nullptr;
    if (audioInstance) audioInstance->Stop();
}
