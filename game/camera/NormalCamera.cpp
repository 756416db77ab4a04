/*
 * Tells how far the camera may be dragged at the current place, and where it settles. The limits
 * start from the place's base pose and range, grow as the view zooms in, and stretch to take in
 * further points when these are set. For the rest, each wandering area is compared by the move
 * that would bring it towards the middle of the picture, and the best move is taken. While
 * dragged, the field of view drifts back to the place's own.
 */
#include "game/camera/NormalCamera.h"

#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/wandering/WanderingArea.h"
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
    // With an upper zoom limit of 30, a view of 20 degrees adds 10 on each side; at 30 or wider
    // nothing is added.
    const float more = std::max(limitZoomFov.y - fov, 0.f);
    const Vec2 ahead = base.cameraFoward().xz(), right = base.cameraRight().xz();
    Vec2 back = base.cameraPos.xz() - right * (range.x + more) - ahead * (range.y + more);
    Vec2 front = base.cameraPos.xz() + right * (range.z + more) + ahead * (range.w + more);
    if (auto beyond = _cameraManager().alsoReached) back = {std::min(back.x, beyond->x), std::min(back.y, beyond->y)};
    if (nextPrice) {
        const Vec3 view = base.cameraFoward();
        // Turns a point on the ground at height 0 into where the camera must be to look at it. The
        // view's y is negative when looking down, so the step leads backwards: from height 8 with
        // a view of 0, -0.8, 0.6 it is -10, which puts the camera 6 behind the price.
        const Vec2 above = *nextPrice + (view * (base.cameraPos.y / view.y)).xz();
        back = {std::min(back.x, above.x), std::min(back.y, above.y)};
        front = {std::max(front.x, above.x), std::max(front.y, above.y)};
    }
    // An Area takes a corner and a size, so back has to stay the smaller corner; that is why the
    // points above widen it with min and front with max.
    return {back, front - back};
}

Vec2 NormalCamera::_Rest(Vec2 place, float aside) const {
    const Vec2 pixels = mainCamera().pixels();
    const float aspect = pixels.x / pixels.y, fov = mainCamera().fieldOfView;
    Vec2 rest = place;
    // The worst there can be, so that even land which undoes the drag beats it. Without any land,
    // the place stays as it is.
    std::pair least{true, std::numeric_limits<float>::infinity()};
    for (const Ref<WanderingArea>& land : InteractiveObjectManager::Instance().WanderingAreas()) {
        const Vec3 middle = land->transform().position();
        const CameraMoveData pose = GetCameraDataConversionByThis({{middle.x, 0, place.y}});
        const Vec3 ahead = pose.cameraFoward();
        // How far along the view the camera reaches the height of the land. Going back by that
        // from the middle gives the camera place that has the land in the centre, and off is the
        // distance from there.
        const float depth = (middle.y - pose.cameraPos.y) / ahead.y;
        Vec2 off = place - (middle - ahead * depth).xz();
        // A display that is wider than a phone's shows it further aside.
        const float wider = depth * std::tan(fov * degrees / 2) * std::max(aspect - 9 / 16.f, 0.f);
        // An offset within wider vanishes and a larger one shrinks by it: with wider at 2, -1
        // becomes 0 and 5 becomes 3.
        off.x -= clamp(off.x, -wider, wider);
        // The nearer it is looked at, the closer to its shore.
        const float inland = land->range / 2 + (limitZoomFov.y - fov) / 10;
        // Goes just far enough to be within inland: off by 10 with an inland of 4, the factor is
        // 0.4 - 1 and the move 6 back. Whoever is within it already gets a factor of 0 and stays.
        const Vec2 way = off * (std::min(inland / length(off), 1.f) - 1);
        // Islands lie side by side, so up or down is no way to another one.
        const bool isUndone = -way.x * aside > aside * aside * 2 / 3;
        // Pairs compare their first part first, so land that undoes the drag loses to any that
        // does not, however near. After a drag of 6 aside, a way of -5 undoes it, as 30 is more
        // than 24, and one of -3 does not. Ways up or down count a third.
        const std::pair found{isUndone, std::abs(way.x) + std::abs(way.y) / 3};
        if (found < least) least = found, rest = place + way;
    }
    return rest;
}
