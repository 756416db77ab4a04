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
    if (nextPrice) {
        const Vec3 view = base.cameraFoward();
        const Vec2 above = *nextPrice + (view * (base.cameraPos.y / view.y)).xz();
        back = {std::min(back.x, above.x), std::min(back.y, above.y)};
        front = {std::max(front.x, above.x), std::max(front.y, above.y)};
    }
    return {back, front - back};
}

/// What is left of a way after its first part.
static Vec2 beyond(Vec2 way, float spared) {
    const float all = length(way);
    return all > spared ? way * (1 - spared / all) : Vec2{};
}

Vec2 NormalCamera::_Rest(Vec2 place, Vec2 way) const {
    const CameraMoveData pose = poseAt(place);
    const Vec3 ahead = pose.cameraFoward();
    auto seenAt = [&](float height) { return pose.cameraPos - ahead * ((pose.cameraPos.y - height) / ahead.y); };
    auto shore = navigation().nearest(seenAt(0));
    if (!shore) return place;
    shore = navigation().nearest(seenAt(shore->point.y)); // an island may float
    // Off the shore, the island that a drag makes for counts, not the one that it leaves. They lie side by side.
    constexpr float offShore = 2, strait = 16;
    const bool isSideways = std::abs(way.x) > std::abs(way.y);
    if (shore->distance > offShore && isSideways)
        shore = navigation().nearest(seenAt(0) + Vec3{clamp(4 * way.x, -strait, strait), 0, 0});
    const Vec3 seen = seenAt(shore->point.y);
    const Vec2 pixels = mainCamera().pixels();
    const float halfHeight = std::tan(pose.cameraFov * degrees / 2) * distance(pose.cameraPos, seen);
    const float aside = halfHeight * std::min(pixels.x / pixels.y, 1.f);

    // The middle lies at land, with more of it on three of four sides: no headland lies there. A shore in front lies
    // lower, or the sea before it would fill a tall display.
    auto wayToLand = [&](Vec3 from) { return (navigation().nearest(from, shore->point)->point - from).xz(); };
    const float before = 1.7f * aside;
    Vec2 missing;
    for (Vec3 side : {Vec3{aside, 0, 0}, {-aside, 0, 0}, {0, 0, aside}, {0, 0, -before}})
        missing += wayToLand(seen + side) / 4;
    return place + beyond(wayToLand(seen), aside / 8) + beyond(missing, aside / 8);
}
