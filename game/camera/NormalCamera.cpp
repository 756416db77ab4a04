#include "game/camera/NormalCamera.h"

#include "game/camera/CameraManager.h"
#include "game/camera/Softness.h"

COMPONENT(NormalCamera)

CameraMoveData NormalCamera::GetCameraDataConversionByThis(const CameraMoveData& data) const {
    return _cameraManager().UpdateCameraParam(data, moveYEaseType);
}

void NormalCamera::_OnTouchDouble(TouchType, Vec2, Vec2) {
    if (IsTouchMoveOn()) SetDefaultCamera();
}

float NormalCamera::_DraggedFov(float fov) const {
    const float usual = _cameraManager().CurrentPlaceCameraData().cameraBaseData.cameraFov;
    return lerp(fov, usual, shareOf(clocks().gameDelta(), zoomSpeed * 0.2f));
}

Area NormalCamera::_CamPosLimits(float fov) const {
    const PlaceCameraData& place = _cameraManager().CurrentPlaceCameraData();
    const CameraMoveData& base = place.cameraBaseData;
    const Vec4 range = place.camPosRange;
    const float more = std::max(limitZoomFov.y - fov, 0.f);
    const Vec2 ahead = base.cameraFoward().xz(), right = base.cameraRight().xz();
    Vec2 back = base.cameraPos.xz() - right * (range.x + more) - ahead * (range.y + more);
    Vec2 front = base.cameraPos.xz() + right * (range.z + more) + ahead * (range.w + more);
    if (auto beyond = _cameraManager().alsoReached) back = {std::min(back.x, beyond->x), std::min(back.y, beyond->y)};
    return {back, front - back};
}
