/*
 * Turns one request to play into a sample of one layer. Play() draws a layer by weight,
 * _PlayLayer() makes sure there is room under maxPlaybackCount, and the SoundManager plays it.
 * Stopping and pausing act on the samples of all layers of the event.
 */
#include "game/framework/sound/AudioEvent.h"

#include "engine/math/Random.h"
#include "game/framework/sound/SoundManager.h"

namespace Pebblestone::Sound {

COMPONENT(AudioEvent)

void AudioEvent::onFieldsSet() {
    layers.clear();
    for (Component* component : object().components())
        if (auto* layer = dynamic_cast<AudioLayer*>(component)) layers.push_back(layer);
}

void AudioEvent::Play(const SoundSpot& spot) {
    if (Ref<AudioLayer> layer = _PickLayer()) _PlayLayer(*layer, spot);
}

Ref<AudioLayer> AudioEvent::_PickLayer() const {
    std::vector<Ref<AudioLayer>> choice = layers;
    // A lone layer may repeat, or there would be nothing left to choose.
    if (randomNoRepeat && layers.size() > 1) std::erase(choice, _lastPlayedLayer);
    float total = 0;
    for (const Ref<AudioLayer>& layer : choice) total += layer->random;
    // Without weights each layer is equally likely.
    if (total == 0) return choice.empty() ? nullptr : choice[size_t(dice().below(int(choice.size())))];
    float draw = dice().range(0.f, total), sum = 0;
    // Weights of 1 and 3 with a draw of 2.5 give the second layer, as the sum goes from 1 to 4. A
    // weight of 0 never wins beside others.
    for (const Ref<AudioLayer>& layer : choice)
        if ((sum += layer->random) > draw) return layer;
    return nullptr;
}

void AudioEvent::_PlayLayer(AudioLayer& layer, const SoundSpot& spot) {
    if (!layer.clip || !SoundManager::Instance() || !_MakeRoom()) return;
    _isPlaying = true;
    _lastPlayedLayer = &layer;
    // An event that is not 3D drops a spot that has no position, and so sounds flat.
    bool placed = is3D || spot.position;
    SoundManager::Instance()->PlaySample(layer, priority, mixerGroup, placed ? spot : SoundSpot());
}

bool AudioEvent::_MakeRoom() const {
    int playing = 0;
    // Samples count until they are despawned, so one that still fades out takes up room.
    for (const Ref<AudioLayer>& layer : layers) playing += layer->playingSamples;
    if (playing < maxPlaybackCount) return true;
    if (style == PlaybackStyle::StealOldest) SoundManager::Instance()->StopOldestSample(layers);
    if (style == PlaybackStyle::StealLowest) SoundManager::Instance()->StopLowestPrioritySample();
    return style != PlaybackStyle::PreventNew;
}

void AudioEvent::Stop() {
    _isPlaying = false;
    if (auto sounds = SoundManager::Instance()) sounds->StopSamples(layers);
}

void AudioEvent::Pause() {
    _isPlaying = false;
    if (auto sounds = SoundManager::Instance()) sounds->PauseSamples(layers);
}

void AudioEvent::UnPause() {
    _isPlaying = true;
    if (auto sounds = SoundManager::Instance()) sounds->UnPauseSamples(layers);
}

} // namespace Pebblestone::Sound
