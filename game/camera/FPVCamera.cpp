/*
 * Lends the camera to a target's point of view. Starting remembers the mode and pose that had the
 * camera, each frame copies the target's pose with localAngles on top, and ending gives the camera
 * back and runs the callback.
 */
#include "game/camera/FPVCamera.h"

#include "game/camera/CameraManager.h"
#include "game/camera/TargetViewCamera.h"

COMPONENT(FPVCamera)

void FPVCamera::StartTargetView(Object& target, Callback<void()> endCallBack) {
    CameraManager& cameras = _cameraManager();
    // A second start while this mode is on keeps the first memory, or it would remember itself and
    // have no mode to return to.
    if (cameras.CurrentCamera() != this) {
        _modeBefore = cameras.CurrentCamera();
        _poseBefore = GetCurrentOriginalCameraData();
    }
    _target = &target;
    _endCallBack = std::move(endCallBack);
    cameras.ToggleBokeh(false);
    cameras.ChangeCamera(CameraStateType::FPV);
}

/// It follows, and does not hang on its target: the camera must not end with that.
void FPVCamera::Execute(float) {
    if (!_target) return;
    transform().setPose(_target->transform().position(), _target->transform().rotation() * Quat::euler(localAngles));
    _cameraManager().UpdateCameraView();
}

void FPVCamera::EndTargetView() {
    CameraManager& cameras = _cameraManager();
    cameras.ToggleBokeh(true, get<TargetViewCamera>()->GetZoomDistnace());
    _target = nullptr;
    // When another mode has taken the camera meanwhile, that one keeps it, but the callback still
    // runs.
    if (_modeBefore && cameras.CurrentCamera() == this) {
        Show(_poseBefore);
        cameras.ChangeCamera(_modeBefore->cameraStateType());
    }
    // The member is emptied before the call, so a callback that starts a new view can store its
    // own.
    std::exchange(_endCallBack, nullptr)();
}
