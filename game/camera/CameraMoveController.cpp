/*
 * Runs the camera's flights, one at a time, in _move. Flights to a fixed view first hand the
 * camera to the OnlyShow mode, and an end action may pass it on after arrival. The visits and
 * stays that CameraManager asks for leave the current mode in place and only switch off its
 * touches. Either way each step shows a blend of the start and the target through whichever mode
 * is current.
 */
#include "game/camera/CameraMoveController.h"

#include "engine/motion/Sequence.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/camera/CameraManager.h"

COMPONENT(CameraMoveController)

CameraManager& CameraMoveController::_cameraManager() const { return *get<CameraManager>(); }

void CameraMoveController::FlyHome() { _FlyHome(CameraViewType::Normal); }

void CameraMoveController::MoveCameraMenu() {
    if (!_cameraManager().IsTargetView()) _FlyHome(CameraViewType::Menu);
}

void CameraMoveController::_FlyHome(CameraViewType cameraMoveType) {
    CameraManager& cameras = _cameraManager();
    CameraMoveData home = cameras.Home();
    // The manager's view decides whether the camera sinks, while cameraMoveType only picks
    // duration and ease. So FlyHome below an open menu sinks as well, and since no end action is
    // given there, OnlyShow keeps the camera.
    if (cameras.CameraView() != CameraViewType::Menu)
        return MoveCameraByFixingPosition(home, cameraMoveType,
                                          {this, [&cameras] { cameras.ChangeCamera(CameraStateType::Normal); }});
    // With a field of view of 30 it stands 3 units lower.
    home.cameraPos.y -= 0.1f * home.cameraFov;
    MoveCameraByFixingPosition(home, cameraMoveType);
}

void CameraMoveController::MoveDefaultCameraView(bool isSmooth, CameraStateType cameraStateType) {
    CameraMoveData target = _cameraManager().GetOriginDataByDefaultCamera();
    Callback<void()> arrive(this, [this, cameraStateType] {
        // The normal mode gets the place's view even if cameraStateType names another mode, and
        // before the change.
        _cameraManager().GetDefaultCameraMoveBase().SetDefaultCamera();
        _cameraManager().ChangeCamera(cameraStateType);
    });
    if (isSmooth) return MoveCameraByFixingPosition(target, CameraViewType::Normal, arrive);
    // A flight stops the others and restarts the actor check by itself. The jump has to do both
    // here.
    _cameraManager().AllStopCameraMove();
    arrive();
    InteractiveObjectManager::Instance().StartCheckActorLOD(0);
}

void CameraMoveController::MoveCameraByZoomDistance(Vec3 point, CameraViewType cameraMoveType, float zoomDistance,
                                                    float fov) {
    // Uses the place's rotation for the pose as well as for stepping back, so the point ends up in
    // the middle. Looking 30 degrees down from a distance of 10, the camera stands 5 above the
    // point and about 8.7 behind it.
    MoveCameraByZoomDistance({point, _cameraManager().GetOriginDataByDefaultCamera().cameraRot, fov}, cameraMoveType,
                             zoomDistance);
}

void CameraMoveController::MoveCameraByZoomDistance(CameraMoveData cameraMoveData, CameraViewType cameraMoveType,
                                                    float zoomDistance) {
    cameraMoveData.cameraPos -= _cameraManager().GetOriginDataByDefaultCamera().cameraFoward() * zoomDistance;
    MoveCameraByFixingPosition(cameraMoveData, cameraMoveType);
}

void CameraMoveController::MoveWhaleCameraView() {
    _cameraManager().AllStopCameraMove();
    _cameraManager().ChangeCamera(CameraStateType::Normal, {whalePos, {}, whaleFov});
    InteractiveObjectManager::Instance().StartCheckActorLOD(0);
}

void CameraMoveController::NormalCameraMove(Vec3 pos, float camFov) {
    const CameraMoveData now = _cameraManager().CurrentCamera()->GetCurrentOriginalCameraData();
    NormalCameraMove({pos, now.cameraRot, camFov > 0 ? camFov : now.cameraFov});
}

void CameraMoveController::NormalCameraMove(const CameraMoveData& cameraMoveData) {
    // Has to come first, since FlyHome reads its target from there.
    _cameraManager().SetHome(cameraMoveData);
    FlyHome();
}

/// Whoever is seen from there is awake before the camera arrives.
void CameraMoveController::MoveCameraByFixingPosition(const CameraMoveData& target, CameraViewType cameraMoveType,
                                                      Callback<void()> endAction) {
    _cameraManager().AllStopCameraMove();
    _cameraManager().ChangeCamera(CameraStateType::OnlyShow);
    // The running check of actors rests during the flight. Instead the target's area is checked
    // once, and arrival starts the running check again.
    InteractiveObjectManager::Instance().StopCheckActorLOD();
    InteractiveObjectManager::Instance().CheckIntersectArea(target);

    // Read after the stop, so a new flight sets out from where the last one broke off.
    const CameraMoveData start = _cameraManager().CurrentCamera()->GetCurrentOriginalCameraData();
    bool isMenu = cameraMoveType == CameraViewType::Menu, isIdle = cameraMoveType == CameraViewType::NeglectMode;
    float seconds = isMenu ? menuChangeDuration : isIdle ? neglectModeTargetChangeDuration : normalDuration;
    Ease ease = isMenu ? menuEaseType : isIdle ? neglectModeEaseType : normalEaseType;
    _move = _Fly(start, target, seconds, ease).then(this, [endAction = std::move(endAction)] {
        InteractiveObjectManager::Instance().StartCheckActorLOD(0);
        endAction();
    });
    // Without a duration it is finished within this call instead of on a later frame.
    if (seconds <= 0) _move.finish();
}

void CameraMoveController::ForceStop() {
    if (!_move.playing()) return;
    _move.kill();
    // A visit that is cut short still returns the touches. After _GoAndStay nobody is waiting, so
    // they stay off until a mode starts again.
    _GiveBack();
    InteractiveObjectManager::Instance().StartCheckActorLOD(0);
}

void CameraMoveController::_GiveBack() {
    Ref<CameraMoveBase> mode = std::exchange(_waiting, nullptr);
    // A mode that has lost the camera since then gets nothing back, and the exchange above makes
    // sure that this happens once per visit.
    if (mode && mode == _cameraManager().CurrentCamera()) mode->UpdateTouchMoveOnOff(true);
}

void CameraMoveController::_VisitAndReturn(const CameraMoveData& end, float aniTime) {
    // Must come before _waiting is set, or stopping an old flight would hand the touches straight
    // back to the mode that is to wait.
    ForceStop();
    _waiting = _cameraManager().CurrentCamera();
    // This also holds back the mode's own movement: DragCamera::Execute returns early without
    // touches, and would otherwise show its own pose against the flight.
    _waiting->UpdateTouchMoveOnOff(false);
    const CameraMoveData start = _waiting->GetCurrentOriginalCameraData();
    // Of 5 seconds, 1 goes into the way there, 3 into looking and 1 into the way back.
    _move = sequence()
                .append(_Fly(start, end, 0.2f * aniTime, Ease::OutQuad))
                .wait(0.6f * aniTime)
                .append(_Fly(end, start, 0.2f * aniTime, Ease::OutQuad))
                .call(this, &CameraMoveController::_GiveBack);
    _move.inGameTime();
}

void CameraMoveController::_GoAndStay(const CameraMoveData& end, float aniTime) {
    ForceStop();
    Ref<CameraMoveBase> camera = _cameraManager().CurrentCamera();
    camera->UpdateTouchMoveOnOff(false);
    _move = _Fly(camera->GetCurrentOriginalCameraData(), end, aniTime, Ease::OutQuad);
}

Motion CameraMoveController::_Fly(const CameraMoveData& from, const CameraMoveData& to, float seconds, Ease ease) {
    // Blends between two fixed poses instead of adding up steps, so no error builds up. The
    // current mode is looked up anew at each step.
    return animate(0, 1, seconds, this,
                   [this, from, to](float share) { _cameraManager().CurrentCamera()->Show(from.towards(to, share)); })
        .ease(ease)
        .inGameTime();
}
