#pragma once

#include "engine/object/Hold.h"
#include "game/framework/Singleton.h"
#include "game/framework/sound/AudioSample.h"
#include "game/framework/sound/EventContainer.h"

#include <deque>

class AmbientSoundController;
class BGMController;
class VolumeController;

/// Plays every sound of the game, with players that it makes ahead and lends out. `sound-manager.xml` is the scene's.
class SoundManager : public Pebblestone::SingletonMB<SoundManager> {
public:
    FIELDS(SoundManager, volumeController, ambientController, bgmController, eventPivot, baseSample, samplePivot,
           startSampleCount)
    using AudioLayer = Pebblestone::Sound::AudioLayer;
    using AudioSample = Pebblestone::Sound::AudioSample;
    using SoundSpot = Pebblestone::Sound::SoundSpot;
    using Layers = std::vector<Ref<AudioLayer>>;

    Ref<VolumeController> volumeController;
    Ref<AmbientSoundController> ambientController;
    Ref<BGMController> bgmController;

    // Sound events. Each template has one copy, which sounds where it was played last. All do nothing without one.

    std::shared_ptr<EventContainer> LoadEvent(const Asset<Template>& prefab); ///< ahead of its first play
    std::shared_ptr<EventContainer> PlayEvent(const Asset<Template>& prefab, const SoundSpot& spot = {});
    /// Unless another object has played it since.
    void StopEvent(const Asset<Template>& prefab, Ref<Object> target);
    bool IsPlayingEvent(const Asset<Template>& prefab, Ref<Object> target) const;
    void ReleaseAudioEvents(); ///< ends all sounds and copies, for a restart
    void MuteAllSamples(bool mute);

    // The players, for the events

    void PlaySample(AudioLayer& layer, int priority, MixerGroupType group, const SoundSpot& spot);
    void DespawnSample(AudioSample& sample);
    /// The one that has played the layer the longest, or none.
    Ref<AudioSample> GetTargetSample(const AudioLayer& layer) const;
    void UpdateVolumeRatio(const AudioLayer& layer, float ratio);
    void UpdatePanner(const AudioLayer& layer, float pan);
    void PauseSamples(const Layers& layers);
    void UnPauseSamples(const Layers& layers);
    void StopSamples(const Layers& layers);
    void StopOldestSample(const Layers& layers);
    void StopLowestPrioritySample();
    void StopAllSamples();

protected:
    void onCreate() override;
    void onStart() override;

private:
    using Samples = std::vector<Ref<AudioSample>>;
    std::shared_ptr<EventContainer> _FindEvent(const Asset<Template>& prefab) const;
    AudioSample& _MakeSample();
    AudioSample& _TakeSample();
    Samples _PlayersOf(const Layers& layers) const;

    Ref<Object> eventPivot, samplePivot;
    Ref<AudioSample> baseSample;
    int startSampleCount = 50;

    std::vector<std::shared_ptr<EventContainer>> _globalEvents;
    std::deque<Ref<AudioSample>> _samples; ///< free ones
    Samples _playingSamples;               ///< of layers, in the order in which they began
    int _sampleIndex = 0;                  ///< of the next new one
};

/// A sound that nobody has to look after. Silence in a scene without a SoundManager.
void playSound(const Asset<Template>& prefab);
void playSound(std::string_view name);
/// Plays that tune while this is held, and then the player's own again.
[[nodiscard]] Hold playMusic(int bgmId);
