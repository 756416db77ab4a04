#include "game/camera/CameraMoveBase.h"

#include "game/camera/CameraManager.h"
#include "game/camera/TouchManager.h"

CameraManager& CameraMoveBase::_cameraManager() const { return *get<CameraManager>(); }

void CameraMoveBase::StartCamera() {
    _isTouchMoveOn = true;
    auto touches = TouchManager::Instance();
    if (!touches) return;
    touches->TouchBegin.add(this, &CameraMoveBase::_OnTouchBegin);
    touches->TouchMove.add(this, &CameraMoveBase::_OnTouchMove);
    touches->TouchEnd.add(this, &CameraMoveBase::_OnTouchEnd);
    touches->TouchDouble.add(this, &CameraMoveBase::_OnTouchDouble);
    touches->TouchZoom.add(this, &CameraMoveBase::_OnZoom);
}

void CameraMoveBase::EndCamera() {
    _isTouchMoveOn = false;
    auto touches = TouchManager::Instance();
    if (!touches) return;
    touches->TouchBegin.remove(this, &CameraMoveBase::_OnTouchBegin);
    touches->TouchMove.remove(this, &CameraMoveBase::_OnTouchMove);
    touches->TouchEnd.remove(this, &CameraMoveBase::_OnTouchEnd);
    touches->TouchDouble.remove(this, &CameraMoveBase::_OnTouchDouble);
    touches->TouchZoom.remove(this, &CameraMoveBase::_OnZoom);
}

void CameraMoveBase::Show(const CameraMoveData& pose) {
    transform().setPose(pose.cameraPos, pose.rotation());
    mainCamera().fieldOfView = pose.cameraFov;
    _cameraManager().UpdateCameraView();
}

CameraMoveData CameraMoveBase::GetCurrentOriginalCameraData() const {
    return {transform().position(), transform().angles(), mainCamera().fieldOfView};
}
