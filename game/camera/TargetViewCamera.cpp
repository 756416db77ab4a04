#include "game/camera/TargetViewCamera.h"

#include "game/camera/CameraManager.h"
#include "game/camera/Softness.h"

COMPONENT(TargetViewCamera)

float TargetViewCamera::_Of(TargetViewTargetType type, Vec4 values) {
    switch (type) {
    case TargetViewTargetType::Traveler: return values.x;
    case TargetViewTargetType::Travel: return values.y;
    case TargetViewTargetType::LandMark: return values.z;
    case TargetViewTargetType::DecoObject: break;
    }
    return values.w;
}
void TargetViewCamera::StartTargetView(Vec3 angles, float fov) {
    angles.x = clamp(angles.x, limitAngle.x, limitAngle.y);
    _wantedAngles = _angles = angles;
    _fov = clamp(fov, limitZoomFov.x, limitZoomFov.y);
}

CameraMoveData TargetViewCamera::PoseAtTarget() {
    _lookedAt = get<TargetViewController>()->targetData.pos();
    _menuShare = _isMenuOffset;
    return _Pose();
}

CameraMoveData TargetViewCamera::_Pose() const {
    const TargetViewTargetType type = get<TargetViewController>()->targetData.targetType;
    const float fov = stretched(_fov, limitZoomFov.x, limitZoomFov.y, limitZoomFov.x / 6);
    CameraMoveData pose{_lookedAt, _angles, fov};
    pose.cameraPos += pose.cameraFoward() * -GetZoomDistnace(type);
    pose.cameraPos.y += _menuShare * _Of(type, menuOffsetY) * fov / limitZoomFov.y;
    return pose;
}

void TargetViewCamera::Execute(float elapsed) {
    constexpr float steps = 6, menu = 4, pull = 8;
    TargetViewController& view = *get<TargetViewController>();
    if (view.isPauseTargetCameara) return;
    _lookedAt = lerp(_lookedAt, view.targetData.pos(), shareOf(elapsed, steps));
    _angles = lerp(_angles, _wantedAngles, shareOf(elapsed, rotationSpeed));
    _menuShare = lerp(_menuShare, _isMenuOffset, shareOf(elapsed, menu));
    if (!_isZooming) _fov = lerp(_fov, clamp(_fov, limitZoomFov.x, limitZoomFov.y), shareOf(elapsed, pull));
    Show(_Pose());
}

void TargetViewCamera::_OnTouchMove(TouchType, Vec2, Vec2 way) {
    if (!IsTouchMoveOn()) return;
    Vec2 turn = (way - std::exchange(_way, way)) * rotationSensitivity;
    _wantedAngles.x = clamp(_wantedAngles.x - turn.y, limitAngle.x, limitAngle.y);
    _wantedAngles.y += turn.x;
}

void TargetViewCamera::_OnTouchEnd(TouchType, Vec2, Vec2) { _way = {}; }

void TargetViewCamera::_OnZoom(TouchType type, float scale, Vec2) {
    if (!IsTouchMoveOn()) return;
    _way = {};
    _isZooming = type != TouchType::End;
    _fov = zoomed(_fov, scale);
}
