/*
 * Sets what is heard from the camera's view. In the target view, areas and single sources are
 * judged from the point the camera looks at; in other views the sources are muted and the areas
 * are judged from the camera itself. The field of view stands for closeness: the narrower it is,
 * the less music and the more of the place is heard.
 */
#include "game/camera/CameraManager.h"
#include "game/framework/sound/AmbientSoundArea.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/VolumeController.h"

// Places are heard from where the camera looks.

void AmbientSoundController::PlayAmbientSound(const Asset<Template>& prefab, Object& source) {
    if (!prefab) return;
    AmbientSoundSource& sound = _playingAmbients.emplace_back(prefab, source);
    auto cameras = CameraManager::Instance();
    // Outside the target view a new source starts silent, and a later view update can raise it.
    if (!cameras || !cameras->IsTargetView()) return sound.UpdateVolumePanner(0, 0);
    const Camera& camera = *cameras->mainCamera();
    _UpdateSources(cameras->targetViewController->targetData.pos(), camera.transform().forward(), camera.fieldOfView);
}

/// Things with the same sound share its volume: the nearest comes last and counts.
void AmbientSoundController::_UpdateSources(Vec3 position, Vec3 direction, float halfFov) {
    // A source that is gone counts as infinitely far and sorts first, so it cannot mute a living
    // one with the same sound. Distances of 2, 7 and a gone one end up as gone, 7, 2.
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
        return _UpdateSources(position, direction, halfFov);
    }
    for (AmbientSoundSource& sound : _playingAmbients) sound.UpdateVolumePanner(0, 0);
    if (updateVolume) {
        // With the default limits a field of view of 24 is 0.4 far, so the music keeps 0.4 and
        // near is 0.6.
        float near = 1 - _Far(fov);
        _Volumes().SetBGMVolumeRatio(std::max(_Far(fov), minBGMVolume));
        _Volumes().SetAmbientVolume(isAmbientBgm ? near
                                                 : std::min(near * _Volumes().BGMVolume(), maxNormalAmbientVolume));
    }
    // In a wider view the areas are not asked and keep their last targets.
    if (fov > maxAmbientFov) return;
    for (const Ref<AmbientSoundArea>& area : _ambientSoundGroups)
        if (area->UpdateViewCamera(camera.transform(), halfFov)) area->Play();
}
