/*
 * Updates ambient sounds and areas from the position, direction and field of view of the camera. A
 * sound is set once as it starts and again whenever UpdateAmbientSoundGroups runs in target view.
 * There the position is that of targetData; otherwise the areas go by the camera's own transform,
 * and the music's volume is balanced against the ambience.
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
    // Outside a target view the sound begins with zeros but stays listed, so a later update in
    // target view can raise it.
    if (!cameras || !cameras->IsTargetView()) return sound.UpdateVolumePanner(0, 0);
    const Camera& camera = *cameras->mainCamera();
    sound.Update(cameras->targetViewController->targetData.pos(), camera.transform().forward(), camera.fieldOfView);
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
        for (AmbientSoundSource& sound : _playingAmbients) sound.Update(position, direction, halfFov);
        return;
    }
    if (updateVolume) {
        // The two are opposites: if _Far gives 0.3, near is 0.7, so the ambience gains as the
        // music sinks towards minBGMVolume.
        float near = 1 - _Far(fov);
        _Volumes().SetBGMVolumeRatio(std::max(_Far(fov), minBGMVolume));
        _Volumes().SetAmbientVolume(isAmbientBgm ? near
                                                 : std::min(near * _Volumes().BGMVolume(), maxNormalAmbientVolume));
    }
    // Comes after the volumes, which have to follow even a field of view too wide for the areas.
    if (fov > maxAmbientFov) return;
    for (const Ref<AmbientSoundArea>& area : _ambientSoundGroups)
        if (area->UpdateViewCamera(camera.transform(), halfFov)) area->Play();
}
