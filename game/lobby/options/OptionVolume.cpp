/*
 * Ties a slider of ten steps to one of two volumes, picked by isMusic. A volume of 0.7 stands at
 * step 7 and reads 70; sliding to 3 sets 0.3.
 */
#include "game/lobby/options/OptionVolume.h"

#include "game/camera/CameraManager.h"
#include "game/framework/sound/SoundManager.h"
#include "game/framework/sound/VolumeController.h"

#include <cmath>

COMPONENT(OptionVolume)

static VolumeController& volumes() { return *SoundManager::Instance()->volumeController; }

float OptionVolume::_Volume() const { return isMusic ? volumes().BGMVolume() : volumes().SFXVolume(); }

void OptionVolume::Refresh() {
    // Taken off before the value is set, so that this isn't heard as a slide, and so that repeated
    // calls don't add the handler twice.
    slider->changed.removeAll();
    slider->setValue(_Volume() * 10);
    slider->changed.add(this, &OptionVolume::_OnSlide);
    _ShowPercent();
}

void OptionVolume::_OnSlide(float steps) {
    isMusic ? volumes().SetBGMVolume(steps * 0.1f) : volumes().SetSFXVolume(steps * 0.1f);
    if (auto cameras = CameraManager::Instance()) cameras->UpdateCameraView(); // places are as loud as the music
    _ShowPercent();
}

void OptionVolume::_ShowPercent() {
    // Rounded, as 69.99 cut short would read 69. A volume of 0.004 gives 0 and shows the icon for
    // off.
    int percent = int(std::nearbyint(_Volume() * 100));
    volumeTxt->setText(std::to_string(percent));
    onIconObj->setShown(percent > 0);
    offIconObj->setShown(percent <= 0);
}
