/*
 * Turns volumes from 0 to 1 into decibel levels of the mixer. The music's level depends on volume,
 * ratio and view together, and that of places on the music too, so a change to one input sets both
 * levels again from the remembered values.
 */
#include "game/framework/sound/VolumeController.h"

#include "engine/store/Store.h"
#include "game/data/definitions/DefsString.h"
#include "game/framework/Util.h"

COMPONENT(VolumeController)

using Pebblestone::Util;

void VolumeController::Init() {
    // Without a kept value the default of 1 stays, and nothing is written.
    if (settings().has(DefsString::BGMVolume)) SetBGMVolume(float(settings().real(DefsString::BGMVolume)));
    if (settings().has(DefsString::SFXVolume)) SetSFXVolume(float(settings().real(DefsString::SFXVolume)));
}

void VolumeController::SetMasterVolume(float volume) {
    masterMixer->setLevel("MasterVolume", Util::GetDecibel(volume));
}

void VolumeController::SetBGMVolume(float volume) {
    _BGMVolume = volume;
    SetBGMVolumeRatio(_BGMVolumeRatio);
    SetAmbientVolume(_ambientVolume);
    settings().set(DefsString::BGMVolume, double(volume));
}

void VolumeController::SetBGMVolumeRatio(float ratio) {
    constexpr float usual = 0.6f; // in the view that the lobby begins with
    _BGMVolumeRatio = ratio;
    // With a volume of 0.5 and a ratio of 0.2 this gives 0.1 while the view counts, otherwise 0.5
    // * 0.6 = 0.3.
    masterMixer->setLevel("BGMVolume", Util::GetDecibel(_BGMVolume * (_followsView ? ratio : usual)));
}

void VolumeController::SetAmbientVolume(float volume) {
    // Remembered even while places are silent, so that FollowView can bring it back.
    _ambientVolume = volume;
    masterMixer->setLevel("AmbientVolume", Util::GetDecibel(_followsView && _BGMVolume > 0 ? volume : 0));
}

void VolumeController::FollowView(bool follows) {
    _followsView = follows;
    SetBGMVolumeRatio(_BGMVolumeRatio);
    SetAmbientVolume(_ambientVolume);
}

void VolumeController::SetSFXVolume(float volume) {
    _SFXVolume = volume;
    masterMixer->setLevel("SFXVolume", Util::GetDecibel(volume));
    settings().set(DefsString::SFXVolume, double(volume));
}
