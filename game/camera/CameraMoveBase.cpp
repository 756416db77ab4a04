/*
 * Gives one camera mode the touches between StartCamera and EndCamera, puts its poses on the
 * camera, and does the arithmetic of zooming. A pinch turns into a wanted field of view, which is
 * then bounded for display and drawn back inside the limits over time.
 */
#include "game/camera/CameraMoveBase.h"

#include "game/camera/CameraManager.h"
#include "game/camera/Softness.h"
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
    // Takes off the same five handlers that StartCamera adds, or this mode would go on hearing
    // touches beside the next one.
    _isTouchMoveOn = false;
    auto touches = TouchManager::Instance();
    if (!touches) return;
    touches->TouchBegin.remove(this, &CameraMoveBase::_OnTouchBegin);
    touches->TouchMove.remove(this, &CameraMoveBase::_OnTouchMove);
    touches->TouchEnd.remove(this, &CameraMoveBase::_OnTouchEnd);
    touches->TouchDouble.remove(this, &CameraMoveBase::_OnTouchDouble);
    touches->TouchZoom.remove(this, &CameraMoveBase::_OnZoom);
}

void CameraMoveBase::SetRot(Vec3 rot) {
    // Starts from Aim, so a mode that is still on its way keeps its destination and only turns.
    CameraMoveData pose = Aim();
    pose.cameraRot = rot;
    SetCameraData(pose);
}

void CameraMoveBase::SetDefaultCamera() { SetCameraData(_cameraManager().CurrentPlaceCameraData().cameraBaseData); }

void CameraMoveBase::Show(const CameraMoveData& pose) {
    transform().setPose(pose.cameraPos, pose.rotation());
    mainCamera().fieldOfView = pose.cameraFov;
    _cameraManager().UpdateCameraView();
}

CameraMoveData CameraMoveBase::GetCurrentOriginalCameraData() const {
    return {transform().position(), transform().angles(), mainCamera().fieldOfView};
}

float CameraMoveBase::_ZoomedFov(float wanted, float scale) const {
    // Scales the tangent of half the angle, because the size on screen goes by that: at
    // sensitivity 1, a scale of 2 turns 40 degrees into about 20.6, not 20.
    return 2 * std::atan(std::tan(wanted * degrees / 2) / std::pow(scale, zoomSensitivity)) / degrees;
}

float CameraMoveBase::_ShownFov(float wanted) const {
    const float most = wanted < limitZoomFov.x ? zoomOutBounceSensitivity : zoomInBounceSensitivity;
    return stretched(wanted, limitZoomFov.x, limitZoomFov.y, most);
}

float CameraMoveBase::_SettledFov(float wanted, float elapsed) const {
    // Between the limits the clamp changes nothing, so the view rests.
    return lerp(wanted, clamp(wanted, limitZoomFov.x, limitZoomFov.y), shareOf(elapsed, zoomSpeed));
}
