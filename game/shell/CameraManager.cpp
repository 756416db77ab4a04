/*
 * Passes the camera and the target view state to the ambient sounds, and does nothing while the
 * sound manager or the camera is missing.
 */
#include "game/shell/CameraManager.h"

#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"

COMPONENT(TargetViewController)
COMPONENT(CameraManager)

void CameraManager::UpdateCameraView() {
    if (auto sounds = SoundManager::Instance(); sounds && mainCamera)
        sounds->ambientController->UpdateAmbientSoundGroups(*mainCamera, true, IsTargetView(), false);
}
