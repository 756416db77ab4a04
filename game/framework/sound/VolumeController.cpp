#include "game/framework/sound/VolumeController.h"

#include "engine/store/Store.h"
#include "game/framework/Util.h"

COMPONENT(VolumeController)

using Pebblestone::Util;

void VolumeController::Init() {
    if (settings().has("BGMVolume")) SetBGMVolume(float(settings().real("BGMVolume")));
    if (settings().has("SFXVolume")) SetSFXVolume(float(settings().real("SFXVolume")));
}

void VolumeController::SetMasterVolume(float volume) {
    masterMixer->setLevel("MasterVolume", Util::GetDecibel(volume));
}

void VolumeController::SetBGMVolume(float volume) {
    _BGMVolume = volume;
    SetBGMVolumeRatio(_BGMVolumeRatio);
    settings().set("BGMVolume", double(volume));
}

void VolumeController::SetBGMVolumeRatio(float ratio) {
    _BGMVolumeRatio = ratio;
    masterMixer->setLevel("BGMVolume", Util::GetDecibel(_BGMVolume * ratio));
}

void VolumeController::SetAmbientVolume(float volume) {
    _ambientVolume = volume;
    masterMixer->setLevel("AmbientVolume", Util::GetDecibel(volume));
}

void VolumeController::SetSFXVolume(float volume) {
    _SFXVolume = volume;
    masterMixer->setLevel("SFXVolume", Util::GetDecibel(volume));
    settings().set("SFXVolume", double(volume));
}
