/*
 * Keeps a camera at a set distance from the target and turns it softly towards wanted angles.
 * Fingers and the search for the guest's face change only the wanted angles during the view; Turn
 * lets the real ones follow, PoseAtTarget makes a pose of them and Approach shows it. Execute runs
 * these steps in that order, and the TargetViewController calls the same ones while it flies in. A
 * menu adds a shift in height, scaled by a share from 0 to 1.
 */
#include "game/camera/TargetViewCamera.h"

#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/camera/FaceView.h"
#include "game/camera/Softness.h"
#include "game/camera/TouchManager.h"

COMPONENT(TargetViewCamera)

static constexpr float lowestPitchAtMenu = 10; // any lower, and the camera that makes room sinks into the ground

TargetViewTargetType TargetViewCamera::GetTargetType() const {
    return get<TargetViewController>()->targetData.targetType;
}

float TargetViewCamera::GetZoomDistnace(TargetViewTargetType targetType) const {
    return size_t(targetType) < zoomDistance.size() ? zoomDistance[size_t(targetType)] : 10;
}

void TargetViewCamera::FocusOnTarget() const {
    _cameraManager().ToggleBokeh(true, GetZoomDistnace());
    _cameraManager().SetBokehFocalLength(bokehFocalLength);
}

// Where it is

void TargetViewCamera::StartTargetView(Vec3 angles, float fov) {
    // Brings the pitch to between -180 and 180 before it is clamped: 350 becomes -10 and then the
    // lowest pitch, where it would otherwise end at the highest.
    _wantedAngles = {deltaAngle(0, angles.x), angles.y, 0};
    _KeepPitchAbove(_LowestPitch());
    _angles = _wantedAngles;
    _fov = clamp(fov, limitZoomFov.x, limitZoomFov.y);
    // Without a known place, the next move only notes where the finger is and turns nothing.
    _way.reset();
    _isZooming = _isTurnedByHand = false;
    _faceHiddenFor = 0;
}

void TargetViewCamera::FaceTarget() {
    TargetViewController& view = *get<TargetViewController>();
    // Sets both angles, so the camera is there at once. It needs a targetActor.
    _angles = _wantedAngles = anglesToFace(*view.targetActor, view.targetData.pos(), _wantedAngles, GetZoomDistnace());
}

void TargetViewCamera::ReturnToFace() {
    _isTurnedByHand = false;
    // Longer than either patience in _FollowFace, so the next call turns the camera at once if the
    // face is still hidden.
    _faceHiddenFor = 1;
}

/// Guests turn and sit down, and others come between.
void TargetViewCamera::_FollowFace(float elapsed) {
    TargetViewController& view = *get<TargetViewController>();
    const float patience = view.IsFlying() ? 0.2f : 0.6f;
    if (_isTurnedByHand || !view.targetActor) return;
    const Vec3 subject = view.targetData.pos();
    // One frame in which the face is seen starts the count again.
    _faceHiddenFor = isFaceSeen(*view.targetActor, subject, PoseAtTarget().cameraPos) ? 0 : _faceHiddenFor + elapsed;
    if (_faceHiddenFor < patience) return;
    _faceHiddenFor = 0;
    const Vec3 angles = anglesToFace(*view.targetActor, subject, startAngle, GetZoomDistnace());
    // Goes the short way round: from a yaw of 350 to a face at 10 it wants 370, a turn of 20 and
    // not of 340.
    _wantedAngles = {angles.x, _angles.y + deltaAngle(_angles.y, angles.y), 0};
}

void TargetViewCamera::StopTargetView() {
    MenuTargetViewStart(false, TargetViewTargetType::Traveler);
    _isDecoControll = false;
}

void TargetViewCamera::SetCameraData(const CameraMoveData& data) {
    // After the target was moved by hand the camera has to catch up through Approach; a pose set
    // here would make it jump.
    if (_isDecoControll) return;
    StartTargetView(data.cameraRot, data.cameraFov);
    Show(data);
}

CameraMoveData TargetViewCamera::PoseAtTarget() const {
    CameraMoveData pose{get<TargetViewController>()->targetData.pos(), _angles, _ShownFov(_fov)};
    pose.cameraPos -= pose.cameraFoward() * GetZoomDistnace();
    // The shift shrinks with the field of view, so it looks alike at each zoom: at half of the
    // widest, half of the offset is added. The list needs an entry for the type even when the
    // share is 0.
    pose.cameraPos.y += _menuShare * menuOffsetY.at(size_t(_menuTargetType)) * pose.cameraFov / limitZoomFov.y;
    return pose;
}

void TargetViewCamera::Approach(CameraMoveData pose, float elapsed) {
    constexpr float pace = 8;
    // The share depends on the time, not on the frames: 1/60 s covers about 12.5 percent, and two
    // such frames as much as one of 1/30 s.
    if (_isDecoControll) pose.cameraPos = lerp(transform().position(), pose.cameraPos, shareOf(elapsed, pace));
    Show(pose);
}

void TargetViewCamera::Turn(float elapsed) {
    constexpr float unhurried = 2, widestTurn = 70; // degrees a second, as guests who walk off turn a lot
    _FollowFace(elapsed);
    Vec3 turn = (_wantedAngles - _angles) * shareOf(elapsed, _isTurnedByHand ? rotationSpeed : unhurried);
    // Half a turn away, a frame of 1/60 s would cover about 5.9 degrees; this holds it to 1.17.
    if (!_isTurnedByHand) turn.y = clamp(turn.y, -widestTurn * elapsed, widestTurn * elapsed);
    _angles += turn;
}

void TargetViewCamera::Execute(float elapsed) {
    if (get<TargetViewController>()->isPauseTargetCameara()) return;
    Turn(elapsed);
    if (!_isZooming) _fov = _SettledFov(_fov, elapsed);
    Approach(PoseAtTarget(), elapsed);
}

float TargetViewCamera::_LowestPitch() const { return _isMenuOffset ? lowestPitchAtMenu : limitAngle.x; }

void TargetViewCamera::_KeepPitchAbove(float lowest) { _wantedAngles.x = clamp(_wantedAngles.x, lowest, limitAngle.y); }

// Room for a menu

void TargetViewCamera::MenuTargetViewStart(bool isOn, TargetViewTargetType menuTargetType) {
    _menuMove.stop();
    // A move stopped halfway has left the fingers switched off, so this has to be set again.
    UpdateTouchMoveOnOff(_cameraManager().CurrentCamera() == this);
    _menuTargetType = menuTargetType;
    _isMenuOffset = isOn;
    _menuShare = isOn;
}

void TargetViewCamera::MoveOffsetY(bool isOn) {
    _menuMove.stop();
    _menuMove = _CoMoveOffsetY(isOn);
}

// Asked for during the flight in, it waits until this camera has taken over.
Routine TargetViewCamera::_CoMoveOffsetY(bool isOn) {
    while (_cameraManager().CurrentCamera() != this) co_await nextFrame();
    UpdateTouchMoveOnOff(false);
    _isMenuOffset = isOn;
    _KeepPitchAbove(lowestPitchAtMenu);
    // Begins at the present share, so a menu that closes while it still opens turns the move round
    // without a jump.
    const float start = _menuShare;
    for (float seconds = 0; seconds < 1;) {
        co_await nextFrame();
        seconds += clocks().gameDelta();
        _menuShare = lerp(start, isOn, eased(Ease::OutCubic, seconds));
    }
    UpdateTouchMoveOnOff(true);
}

// What the fingers do

void TargetViewCamera::_OnTouchBegin(TouchType, Vec2, Vec2 way) {
    if (!IsTouchMoveOn()) return;
    _way = way;
    _isDecoControll = false;
}

void TargetViewCamera::_OnTouchMove(TouchType, Vec2, Vec2 way) {
    // The place is kept even while turning is off, so the view doesn't leap when it is allowed
    // again.
    const std::optional<Vec2> before = std::exchange(_way, way);
    if (!IsTouchMoveOn() || !before) return;
    _isTurnedByHand |= TouchManager::Instance()->IsDrag(way); // a tap or a zoom turns nothing
    const Vec2 turn = (way - *before) * rotationSensitivity * (0.01f * rotationSpeed);
    // With the default values, 100 units sideways turn it by 100 * 0.05 = 5 degrees.
    _wantedAngles += {-turn.y, turn.x, 0};
    _KeepPitchAbove(_LowestPitch());
}

void TargetViewCamera::_OnZoom(TouchType type, float scale, Vec2) {
    // The finger left after a pinch is somewhere else than the last known place, so the next move
    // must start afresh.
    _way.reset();
    _isZooming = type != TouchType::End;
    if (IsTouchMoveOn()) _fov = _ZoomedFov(_fov, scale);
}
