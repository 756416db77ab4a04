#include "game/camera/NormalCamera.h"

#include "engine/nav/Navigation.h"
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
    if (nextPlace) {
        const Vec3 view = base.cameraFoward();
        const Vec2 above = *nextPlace + (view * (base.cameraPos.y / view.y)).xz();
        back = {std::min(back.x, above.x), std::min(back.y, above.y)};
        front = {std::max(front.x, above.x), std::max(front.y, above.y)};
    }
    return {back, front - back};
}

Vec2 NormalCamera::_Rest(Vec2 place) const {
    const CameraMoveData pose = poseAt(place);
    const Vec3 ahead = pose.cameraFoward();
    auto seenAt = [&](float height) { return pose.cameraPos - ahead * ((pose.cameraPos.y - height) / ahead.y); };
    auto shore = navigation().nearest(seenAt(0));
    if (!shore) return place;
    const float height = shore->point.y; // an island may float
    shore = navigation().nearest(seenAt(height));
    const Vec2 seen = seenAt(height).xz();
    Vec2 land = shore->point.xz();
    if (nextPlace && distance(seen, *nextPlace) < distance(seen, land)) land = *nextPlace;

    constexpr float share = 0.3f; // of the way from the middle of the picture to its side
    const Vec2 pixels = mainCamera().pixels();
    const float halfHeight = std::tan(pose.cameraFov * degrees / 2) * distance(pose.cameraPos, seenAt(height));
    const float most = share * halfHeight * std::min(pixels.x / pixels.y, 1.f), away = distance(seen, land);
    return away > most ? place + (land - seen) * (1 - most / away) : place;
}
