/*
 * Keeps the areas and single sources that can be heard, and balances them against the music. Areas
 * register themselves, while sources are added by PlayAmbientSound() and taken out by
 * RemoveAmbientSound(). Each view update gives them new volumes and pans and, if asked, sets the
 * overall music and ambient volumes through the VolumeController. The functions that work by field
 * of view share _Far(), which is 0 at minAmbientFov and 1 at maxAmbientFov.
 */
#include "game/framework/sound/AmbientSoundController.h"

#include "game/camera/CameraManager.h"
#include "game/framework/sound/AmbientSoundArea.h"
#include "game/framework/sound/SoundManager.h"
#include "game/framework/sound/VolumeController.h"

COMPONENT(AmbientSoundController)

VolumeController& AmbientSoundController::_Volumes() const { return *SoundManager::Instance()->volumeController; }

void AmbientSoundController::AddEnvironmentalSoundGroup(Ref<AmbientSoundArea> area) {
    // Keeps an area that is added again from being in the list, and so updated, twice.
    RemoveEnvironmentalSoundGroup(area);
    _ambientSoundGroups.push_back(area);
    if (auto cameras = CameraManager::Instance()) cameras->UpdateCameraView(); // it may begin where the view rests
}

void AmbientSoundController::LoadAmbientSound(const Asset<Template>& prefab) {
    SoundManager::Instance()->LoadEvent(prefab);
}

void AmbientSoundController::PlayAmbientSound(const Asset<Template>& prefab, Object& source) {
    if (!prefab) return;
    AmbientSoundSource& sound = _playingAmbients.emplace_back(prefab, source);
    auto cameras = CameraManager::Instance();
    // Without a target view there is no point to measure from, so the sound begins muted.
    if (!cameras || !cameras->IsTargetView()) return sound.UpdateVolumePanner(0, 0);
    const Camera& camera = *cameras->mainCamera();
    _UpdateSources(cameras->targetViewController->targetData.pos(), camera.transform().forward(), camera.fieldOfView);
}

/// Things with the same sound share its volume: the nearest comes last and counts.
void AmbientSoundController::_UpdateSources(Vec3 position, Vec3 direction, float halfFov) {
    // Sources of one event set the same volume in turn and the last call stays, hence the order
    // from far to near. A vanished source ranks as farthest.
    std::ranges::sort(_playingAmbients, std::greater(), [&](const AmbientSoundSource& sound) {
        auto source = sound.SourceTrasnform();
        return source ? distance(source->transform().position(), position) : INFINITY;
    });
    for (AmbientSoundSource& sound : _playingAmbients) sound.Update(position, direction, halfFov);
}

void AmbientSoundController::UpdateAmbientSoundGroups(const Camera& camera, bool updateVolume, bool isTargetView,
                                                      bool isAmbientBgm) {
    float fov = camera.fieldOfView, halfFov = fov * angleAttenuattionRange;
    if (isTargetView) {
        if (updateVolume) _Volumes().SetAmbientVolume(GetAmbientVolumeByFov(true, fov));
        Vec3 position = CameraManager::Instance()->targetViewController->targetData.pos();
        Vec3 direction = camera.transform().forward();
        for (const Ref<AmbientSoundArea>& area : _ambientSoundGroups)
            if (area->UpdateTargetCamera(position, direction, halfFov)) area->Play();
        // The music ratio is left alone in the target view; only the ambient volume is set above.
        return _UpdateSources(position, direction, halfFov);
    }
    // Sources are muted, not stopped, so they remain in the list and the next target view can
    // bring them back.
    for (AmbientSoundSource& sound : _playingAmbients) sound.UpdateVolumePanner(0, 0);
    if (updateVolume) {
        float near = 1 - _Far(fov);
        _Volumes().SetBGMVolumeRatio(std::max(_Far(fov), minBGMVolume));
        // With near at 0.9 and a BGMVolume() of 1, the default limit cuts the ambient volume to
        // 0.8; as ambient music it keeps 0.9.
        _Volumes().SetAmbientVolume(isAmbientBgm ? near
                                                 : std::min(near * _Volumes().BGMVolume(), maxNormalAmbientVolume));
    }
    if (fov > maxAmbientFov) return;
    for (const Ref<AmbientSoundArea>& area : _ambientSoundGroups)
        if (area->UpdateViewCamera(camera.transform(), halfFov)) area->Play();
}

void AmbientSoundController::RemoveAmbientSound(const Asset<Template>& prefab, const Object& source) {
    // Event and source must both match, and one call takes out one entry: an object that played
    // the event twice needs two.
    auto sound = std::ranges::find_if(_playingAmbients, [&](const AmbientSoundSource& playing) {
        return playing.TargetEvent() == prefab && playing.SourceTrasnform() == &source;
    });
    if (sound == _playingAmbients.end()) return;
    // The copy keeps the container at hand for Stop() after the entry is erased.
    const AmbientSoundSource stopped = *sound;
    _playingAmbients.erase(sound);
    // Other objects may still sound through the same event, so it stops with the last of them.
    if (std::ranges::count(_playingAmbients, prefab, &AmbientSoundSource::TargetEvent) == 0) stopped.Stop();
}

void AmbientSoundController::UpdateAmbientVolume(float ratio, float maxBgmVolumeRatio, float lowest, float highest) {
    float near = clamp01(ratio);
    // Halfway, at a ratio of 0.5, the default minimum gives 0.6 of the music, or less if
    // maxBgmVolumeRatio is lower.
    _Volumes().SetBGMVolumeRatio(clamp(lerp(1, minBGMVolume, near), minBGMVolume, maxBgmVolumeRatio));
    _Volumes().SetAmbientVolume(clamp(near * _Volumes().BGMVolume(), lowest, highest));
}

float AmbientSoundController::GetAmbientVolumeByFov(bool isTargetView, float fov) const {
    // With a BGMVolume() of 1 and default limits, a field of view of 10 gives 1 in the target view
    // and 0.8 elsewhere; 45 gives the minimum of 0.1.
    return clamp((1 - _Far(fov)) * _Volumes().BGMVolume(), minAmbientVolume,
                 isTargetView ? maxTargetViewAmbientVolume : maxNormalAmbientVolume);
}

AmbientSoundController::BgmLimits AmbientSoundController::GetAmbientBgmVolumeByFov(float fov) const {
    // The max keeps the first limit from falling below minBGMVolume, the lower bound in
    // UpdateAmbientVolume().
    return {std::max(minBGMVolume, _Far(fov)), (1 - _Far(fov)) * _Volumes().BGMVolume()};
}

void AmbientSoundController::ReleaseAll() {
    // Just empties the lists; Stop() is not called here.
    _ambientSoundGroups.clear();
    _playingAmbients.clear();
}
