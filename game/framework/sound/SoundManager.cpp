/*
 * Keeps one shared event for each template, and a pool of players that move between _samples and
 * _playingSamples. PlaySample takes a free player and starts it on a layer; DespawnSample is its
 * way back. In between a player is found by the layer that it plays, which is how volume, pan,
 * pause and stop reach it. Players that stop may change _playingSamples, so the loops that stop
 * them go over a copy.
 */
#include "game/framework/sound/SoundManager.h"

#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/BGMController.h"
#include "game/framework/sound/VolumeController.h"

COMPONENT(SoundManager)

void SoundManager::onCreate() {
    for (int i = 0; i < startSampleCount; i++) _samples.push_back(&_MakeSample());
}

void SoundManager::onStart() { volumeController->Init(); }

// Sound events

std::shared_ptr<EventContainer> SoundManager::_FindEvent(const Asset<Template>& prefab) const {
    for (auto& event : _globalEvents)
        if (event->audioPrefab == prefab) return event;
    return nullptr;
}

std::shared_ptr<EventContainer> SoundManager::LoadEvent(const Asset<Template>& prefab) {
    if (!prefab) return nullptr;
    if (auto known = _FindEvent(prefab)) return known;
    return _globalEvents.emplace_back(std::make_shared<EventContainer>(prefab, eventPivot));
}

std::shared_ptr<EventContainer> SoundManager::PlayEvent(const Asset<Template>& prefab, const SoundSpot& spot) {
    auto event = LoadEvent(prefab);
    if (event) event->Play(spot);
    return event;
}

void SoundManager::StopEvent(const Asset<Template>& prefab, Ref<Object> target) {
    auto event = _FindEvent(prefab);
    // An event without a target, flat or at a fixed position, is stopped for whoever asks. If it
    // was played at A and then at B, a stop for A does nothing, because the one copy now belongs
    // to B.
    if (event && (!event->target || event->target == target)) event->Stop();
}

bool SoundManager::IsPlayingEvent(const Asset<Template>& prefab, Ref<Object> target) const {
    auto event = _FindEvent(prefab);
    // Asking with no target matches an event that was played without one.
    return event && event->target == target && event->audioInstance->IsPlaying();
}

void SoundManager::ReleaseAudioEvents() {
    // The players go first, while their layers still exist. A container that someone else holds,
    // as BGMController does, outlives the clearing of the list, but its event is destroyed with
    // the children of the pivot.
    StopAllSamples();
    _globalEvents.clear();
    eventPivot->destroyChildren();
}

// Works on the master level only, so sounds run on and the volumes for music and effects stay as
// they were.
void SoundManager::MuteAllSamples(bool mute) { volumeController->SetMasterVolume(mute ? 0 : 1); }

void playSound(const Asset<Template>& prefab) {
    if (auto sounds = SoundManager::Instance()) sounds->PlayEvent(prefab);
}
void playSound(std::string_view name) { playSound(Asset<Template>::find(name)); }

Hold playMusic(int bgmId) {
    auto sounds = SoundManager::Instance();
    return sounds ? sounds->bgmController->Lend(bgmId) : Hold();
}

// Players

SoundManager::AudioSample& SoundManager::_MakeSample() {
    Object& made = baseSample->object().copy(samplePivot);
    made.setName("SoundSample" + std::to_string(_sampleIndex++));
    return *made.get<AudioSample>();
}

SoundManager::AudioSample& SoundManager::_TakeSample() {
    // The pool grows when it runs dry: with 50 made ahead, the 51st sound at the same time makes
    // one more, which then stays in the pool.
    if (_samples.empty()) _samples.push_back(&_MakeSample());
    AudioSample& sample = *_samples.front();
    _samples.pop_front();
    sample.object().show();
    return sample;
}

void SoundManager::PlaySample(AudioLayer& layer, int priority, MixerGroupType group, const SoundSpot& spot) {
    AudioSample& sample = _TakeSample();
    // Appending keeps the list in the order of beginning, on which GetTargetSample relies to
    // return the oldest player of a layer.
    _playingSamples.push_back(&sample);
    sample.Play(layer, priority, volumeController->GetAudioMixerGroup(group), spot);
}

// Call it once for each time a player was taken: a second call would queue it twice, and two
// sounds would then share it. It need not be in _playingSamples any more, as after StopAllSamples.
void SoundManager::DespawnSample(AudioSample& sample) {
    sample.object().hide();
    std::erase(_playingSamples, &sample);
    _samples.push_back(&sample);
}

SoundManager::Samples SoundManager::_PlayersOf(const Layers& layers) const {
    Samples players;
    for (const Ref<AudioSample>& sample : _playingSamples)
        if (std::find(layers.begin(), layers.end(), sample->curPlayedLayer()) != layers.end())
            players.push_back(sample);
    return players;
}

Ref<SoundManager::AudioSample> SoundManager::GetTargetSample(const AudioLayer& layer) const {
    for (const Ref<AudioSample>& sample : _playingSamples)
        if (sample->curPlayedLayer() == &layer) return sample;
    return nullptr;
}

void SoundManager::UpdateVolumeRatio(const AudioLayer& layer, float ratio) {
    for (const Ref<AudioSample>& sample : _playingSamples)
        if (sample->curPlayedLayer() == &layer) sample->UpdateVolumeRatio(ratio);
}

void SoundManager::UpdatePanner(const AudioLayer& layer, float pan) {
    for (const Ref<AudioSample>& sample : _playingSamples)
        if (sample->curPlayedLayer() == &layer) sample->UpdatePanner(pan);
}

void SoundManager::PauseSamples(const Layers& layers) {
    for (const Ref<AudioSample>& sample : _PlayersOf(layers)) sample->Pause();
}

void SoundManager::UnPauseSamples(const Layers& layers) {
    for (const Ref<AudioSample>& sample : _PlayersOf(layers)) sample->UnPause();
}

void SoundManager::StopSamples(const Layers& layers) {
    for (const Ref<AudioSample>& sample : _PlayersOf(layers)) sample->Stop();
}

void SoundManager::StopOldestSample(const Layers& layers) {
    Ref<AudioSample> oldest;
    for (const Ref<AudioLayer>& layer : layers) {
        Ref<AudioSample> first = GetTargetSample(*layer);
        // Each layer offers its oldest player, and the earliest start among them wins: of 12.0 and
        // 9.5 the one from 9.5 ends.
        if (first && (!oldest || first->playStartTime() < oldest->playStartTime())) oldest = first;
    }
    if (oldest) oldest->Despawn();
}

void SoundManager::StopLowestPrioritySample() {
    auto priority = [](const Ref<AudioSample>& sample) { return sample->audioSource->priority; };
    auto lowest = std::ranges::min_element(_playingSamples, {}, priority);
    // The smallest priority number goes, and among equals the one that began first. The Ref is
    // copied because Despawn may remove the very element that the iterator points to.
    if (lowest != _playingSamples.end()) Ref(*lowest)->Despawn();
}

void SoundManager::StopAllSamples() {
    // The list is emptied before the first Stop, so the loop owns what it walks over. While these
    // players fade out, volume and pan changes by layer no longer reach them.
    for (const Ref<AudioSample>& sample : std::exchange(_playingSamples, {})) sample->Stop();
}
