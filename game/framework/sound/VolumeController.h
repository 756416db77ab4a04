#pragma once

#include "engine/audio/Mixer.h"
#include "game/Engine.h"
#include "game/framework/sound/MixerGroupType.h"

/// How loud the game is. Volumes go from 0 to 1; those of music and effects are the player's and are kept.
class VolumeController : public Component {
public:
    FIELDS(VolumeController, masterMixer)

    void Init(); ///< takes what was kept

    void SetMasterVolume(float volume);
    float BGMVolume() const { return _BGMVolume; }
    void SetBGMVolume(float volume);
    /// Lowers the music for a while, whatever its volume.
    float BGMVolumeRatio() const { return _BGMVolumeRatio; }
    void SetBGMVolumeRatio(float ratio);
    /// Whether it depends on the view how loud music and places are. Behind a screen with music of its own it doesn't,
    /// and the places are silent.
    void FollowView(bool follows);
    /// How loud the places are, which are silent when the player wants no music.
    float AmbientVolume() const { return _ambientVolume; }
    void SetAmbientVolume(float volume);
    float SFXVolume() const { return _SFXVolume; }
    void SetSFXVolume(float volume);

    Ref<MixerGroup> GetAudioMixerGroup(MixerGroupType type) const { return masterMixer->group(enumName(type)); }

private:
    Ref<Mixer> masterMixer;
    float _BGMVolumeRatio = 1, _BGMVolume = 1, _ambientVolume = 0, _SFXVolume = 1;
    bool _followsView = true;
};
