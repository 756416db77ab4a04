/*
 * Ties the virtual camera to the main camera when it starts, or to another one through SetCamera.
 * Position and aim follow by reference, but the field of view is copied and needs ChangeCineCamFov
 * after each change.
 */
#include "game/scenery/cutscenes/CineCamFollowMainCam.h"

#include "engine/motion/camera/VirtualCamera.h"
#include "game/camera/CameraManager.h"

COMPONENT(CineCamFollowMainCam)

void CineCamFollowMainCam::onStart() {
    if (auto cameras = CameraManager::Instance()) SetCamera(*cameras->mainCamera());
}

void CineCamFollowMainCam::SetCamera(Camera& gameCam) {
    _gameCam = &gameCam;
    VirtualCamera& cutSceneCam = *get<VirtualCamera>();
    cutSceneCam.follow = &gameCam.object();
    cutSceneCam.lookAt = &gameCam.object();
    ChangeCineCamFov();
}

void CineCamFollowMainCam::ChangeCineCamFov() {
    if (_gameCam) get<VirtualCamera>()->fieldOfView = _gameCam->fieldOfView;
}
