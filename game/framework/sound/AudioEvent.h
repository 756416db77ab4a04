#pragma once

#include "game/framework/sound/AudioLayer.h"
#include "game/framework/sound/MixerGroupType.h"
#include "game/framework/sound/SoundSpot.h"

namespace Pebblestone::Sound {

/// What happens when an event is played as often at once as it may be.
ENUM(PlaybackStyle, StealOldest, StealLowest, PreventNew)

/// A sound of the game. Each time it is played it picks one of the layers beside it.
class AudioEvent : public Component {
public:
    FIELDS(AudioEvent, mixerGroup, maxPlaybackCount, priority, is3D, style, randomNoRepeat)

    std::vector<Ref<AudioLayer>> layers;
    MixerGroupType mixerGroup = MixerGroupType::None;
    int maxPlaybackCount = 1;
    int priority = 128; ///< 0 to 256; when too many sounds play, the lowest give way
    bool is3D = false;  ///< played at an object, it comes from there
    PlaybackStyle style = PlaybackStyle::StealOldest;
    bool randomNoRepeat = false; ///< never the same layer twice in a row

    virtual void Play(const SoundSpot& spot);
    void ForcePlay2D() { Play({}); }
    void Stop(); ///< its players fade out
    void Pause();
    void UnPause();
    /// Whether it was started, and not stopped or paused since; also when the sound has ended by itself.
    bool IsPlaying() const { return _isPlaying; }

protected:
    void onFieldsSet() override;
    void _PlayLayer(AudioLayer& layer, const SoundSpot& spot);

private:
    Ref<AudioLayer> _PickLayer() const;
    /// False when the layer has to stay silent.
    bool _MakeRoom() const;

    Ref<AudioLayer> _lastPlayedLayer;
    bool _isPlaying = false;
};

} // namespace Pebblestone::Sound
