#include "game/framework/sound/AmbientSoundController.h"

#include "game/framework/sound/AmbientSoundArea.h"
#include "game/framework/sound/SoundManager.h"
#include "game/framework/sound/VolumeController.h"

COMPONENT(AmbientSoundController)

VolumeController& AmbientSoundController::_Volumes() const { return *SoundManager::Instance()->volumeController; }

void AmbientSoundController::AddEnvironmentalSoundGroup(Ref<AmbientSoundArea> area) {
    RemoveEnvironmentalSoundGroup(area);
    _ambientSoundGroups.push_back(area);
}

void AmbientSoundController::LoadAmbientSound(const Asset<Template>& prefab) {
    SoundManager::Instance()->LoadEvent(prefab);
}

void AmbientSoundController::RemoveAmbientSound(const Asset<Template>& prefab, const Object& source) {
    auto sound = std::ranges::find_if(_playingAmbients, [&](const AmbientSoundSource& playing) {
        return playing.TargetEvent() == prefab && playing.SourceTrasnform() == &source;
    });
    if (sound == _playingAmbients.end()) return;
    const AmbientSoundSource stopped = *sound;
    _playingAmbients.erase(sound);
    if (std::ranges::count(_playingAmbients, prefab, &AmbientSoundSource::TargetEvent) == 0) stopped.Stop();
}

void AmbientSoundController::UpdateAmbientVolume(float ratio, float maxBgmVolumeRatio, float lowest, float highest) {
    float near = clamp01(ratio);
    _Volumes().SetBGMVolumeRatio(clamp(lerp(1, minBGMVolume, near), minBGMVolume, maxBgmVolumeRatio));
    _Volumes().SetAmbientVolume(clamp(near * _Volumes().BGMVolume(), lowest, highest));
}

float AmbientSoundController::GetAmbientVolumeByFov(bool isTargetView, float fov) const {
    return clamp((1 - _Far(fov)) * _Volumes().BGMVolume(), minAmbientVolume,
                 isTargetView ? maxTargetViewAmbientVolume : maxNormalAmbientVolume);
}

AmbientSoundController::BgmLimits AmbientSoundController::GetAmbientBgmVolumeByFov(float fov) const {
    return {std::max(minBGMVolume, _Far(fov)), (1 - _Far(fov)) * _Volumes().BGMVolume()};
}

void AmbientSoundController::ReleaseAll() {
    _ambientSoundGroups.clear();
    _playingAmbients.clear();
}
