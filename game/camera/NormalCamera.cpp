#include "game/camera/NormalCamera.h"

#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"

COMPONENT(NormalCamera)

CameraMoveData NormalCamera::GetCameraDataConversionByThis(const CameraMoveData& data) const {
    return _cameraManager().columns().UpdateCameraParam(data);
}

void NormalCamera::_OnTouchDouble(TouchType, Vec2, Vec2) {
    _cameraManager().cameraMoveController->MoveDefaultCameraView(true, CameraStateType::Normal);
}

Area NormalCamera::camPosLimits(float fov) const {
    const PlaceCameraData& place = _cameraManager().CurrentPlaceCameraData();
    const Vec4 range = place.camPosRange;
    const float more = std::max(limitZoomFov_.y - fov, 0.f);
    Vec2 middle = place.cameraBaseData.cameraPos.xz();
    Vec2 ahead = normalized(place.cameraBaseData.cameraFoward().xz()), right{ahead.y, -ahead.x};
    Vec2 back = middle - right * (range.x + more) - ahead * (range.y + more);
    Vec2 front = middle + right * (range.z + more) + ahead * (range.w + more);
    return {back, front - back};
}
