/*
 * Holds the view of one island area: _look fixes height and rotation, while DragCamera moves the
 * place and the zoom within limits around _middle. A new area or height becomes a pose that is
 * aimed at first and then flown to, if this mode has the camera. Touches are off from the aiming
 * until _Arrive, or until the mode starts again.
 */
#include "game/camera/DecoModeCamera.h"

#include "engine/device/Window.h"
#include "engine/motion/Sequence.h"
#include "game/camera/CameraManager.h"
#include "game/state/DecoDataInfo.h"

COMPONENT(DecoModeCamera)

/// The island grows to one side.
static Vec3 _GetDecoIslandCamPos(Vec3 origin) {
    switch (DecoDataInfo::Instance()->DecoObjectInventory.level) {
    case 1: return {-34, 30, -31};
    case 2: return {-30.7f, 30, -31};
    case 3: return {-31.3f, 30, -31};
    default: return origin;
    }
}

/// What is seen from side to side on a usual display is seen on a taller one, too.
static float fovAsWide(float fov) {
    constexpr float usual = 16 / 9.f;
    const Vec2 display = window().size();
    // A display of 1080 by 2400 is 1.25 times as tall as usual, so 30 degrees become about 37. On
    // wider displays the factor stays 1.
    const float taller = std::max(display.y / display.x / usual, 1.f);
    return 2 * std::atan(std::tan(fov / 2 * degrees) * taller) / degrees;
}

CameraMoveData DecoModeCamera::_ViewOf(int areaId) const {
    auto found = std::ranges::find(startDecoCamInfoDic, areaId, &AreaView::areaId);
    if (found == startDecoCamInfoDic.end()) throw Error("the camera has no view of area " + std::to_string(areaId));
    CameraMoveData view = *found;
    if (areaId == 0) view.cameraPos = _GetDecoIslandCamPos(view.cameraPos);
    view.cameraFov = fovAsWide(view.cameraFov);
    return view;
}

void DecoModeCamera::SetNextAreaCamInfo(int areaId, bool isTeleport) {
    const CameraMoveData view = _ViewOf(areaId);
    // The table's views are not raised, so RiseTo counts from zero again.
    _risen = 0;
    _middle = view.cameraPos.xz();
    limitZoomFov = {view.cameraFov - fovRange, view.cameraFov + fovRange};
    if (!isTeleport) return _GoTo(view);
    _AimAt(view);
    Show(view);
    _flight = sequence().call(this, &DecoModeCamera::_Arrive); // the tap that led here moves nothing
}

void DecoModeCamera::RiseTo(float height) {
    if (height == _risen) return;
    CameraMoveData view = Aim();
    float &altitude = view.cameraPos.y, &angle = view.cameraRot.x;
    // How far ahead on the ground the middle of the picture lies. It stays the same: from 30 up at
    // 45 degrees, a rise of 10 gives 40 up at about 53 degrees.
    const float distance = altitude / std::tan(angle * degrees);
    // Only the difference is added, so RiseTo(10) and then RiseTo(4) sinks by 6.
    altitude += height - std::exchange(_risen, height);
    angle = std::atan2(altitude, distance) / degrees;
    _GoTo(view);
}

/// Another mode that has the camera keeps it.
void DecoModeCamera::_GoTo(const CameraMoveData& view) {
    const bool hasCamera = _cameraManager().CurrentCamera() == this;
    hasCamera ? SetCameraData(view) : _AimAt(view);
}

void DecoModeCamera::SetCameraData(const CameraMoveData& data) {
    _AimAt(data);
    // Sets out from what is shown, not from the old aim, so a change of course in mid-flight makes
    // no jump.
    _flight = animate(0, 1, 0.5f, this,
                      [this, from = GetCurrentOriginalCameraData()](float share) { Show(from.towards(Aim(), share)); })
                  .ease(Ease::InSine)
                  .then(this, &DecoModeCamera::_Arrive);
}

void DecoModeCamera::_AimAt(const CameraMoveData& pose) {
    // Otherwise the old flight would go on towards the new aim, and its arrival would switch the
    // touches on too early.
    _flight.kill();
    UpdateTouchMoveOnOff(false);
    _look = pose;
    RestAt(pose);
}

void DecoModeCamera::EndCamera() {
    // A flight left running would keep moving the camera under the next mode.
    _flight.kill();
    DragCamera::EndCamera();
}

CameraMoveData DecoModeCamera::GetCameraDataConversionByThis(const CameraMoveData& data) const {
    return {{data.cameraPos.x, _look.cameraPos.y, data.cameraPos.z}, _look.cameraRot, data.cameraFov};
}

Area DecoModeCamera::_CamPosLimits(float fov) const {
    // Each degree narrower than the widest view adds one unit to every side: with a widest of 47,
    // a view of 30 and a moveRange of 1, it reaches 18. Beyond the widest, moveRange itself
    // remains.
    const float more = std::max(limitZoomFov.y - fov, 0.f);
    const Vec2 reach = moveRange.xz() + Vec2{more, more};
    return {_middle - reach, reach * 2};
}
