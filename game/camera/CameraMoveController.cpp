#include "game/camera/CameraMoveController.h"

#include "engine/motion/Sequence.h"
#include "game/camera/CameraManager.h"
#include "game/world/InteractiveObjectManager.h"

COMPONENT(CameraMoveController)

CameraManager& CameraMoveController::_cameraManager() const { return *get<CameraManager>(); }

void CameraMoveController::MoveCameraMenu(CameraViewType cameraView) {
    CameraManager& cameras = _cameraManager();
    if (cameras.IsTargetView()) return;
    CameraMoveData pose = cameras.CurrentCamera()->GetCurrentOriginalCameraData();
    if (cameraView == CameraViewType::Menu) {
        pose.cameraPos.y -= 0.1f * pose.cameraFov;
        return MoveCameraByFixingPosition(pose, CameraViewType::Menu);
    }
    pose = cameras.columns().UpdateCameraParam(pose);
    MoveCameraByFixingPosition(pose, CameraViewType::Menu,
                               {this, [this, pose] { _cameraManager().ChangeCamera(CameraStateType::Normal, pose); }});
}

void CameraMoveController::MoveDefaultCameraView(bool isSmooth, CameraStateType cameraStateType) {
    CameraMoveData target = _cameraManager().GetOriginDataByDefaultCamera();
    Callback<void()> arrive(
        this, [this, cameraStateType, target] { _cameraManager().ChangeCamera(cameraStateType, target); });
    if (isSmooth) return MoveCameraByFixingPosition(target, CameraViewType::Normal, arrive);
    _cameraManager().AllStopCameraMove();
    arrive();
}

void CameraMoveController::MoveCameraByZoomDistance(Vec3 point, CameraViewType cameraMoveType, float zoomDistance,
                                                    float fov) {
    CameraMoveData target = _cameraManager().GetOriginDataByDefaultCamera();
    target.cameraPos = point - target.cameraFoward() * zoomDistance;
    target.cameraFov = fov;
    MoveCameraByFixingPosition(target, cameraMoveType);
}

void CameraMoveController::MoveWhaleCameraView() {
    _cameraManager().AllStopCameraMove();
    _cameraManager().ChangeCamera(CameraStateType::Normal, {whalePos, {}, whaleFov});
}

void CameraMoveController::NormalCameraMove(Vec3 pos, std::optional<float> fov) {
    CameraMoveData target = _cameraManager().CurrentCamera()->GetCurrentOriginalCameraData();
    target.cameraPos = pos;
    target.cameraFov = fov.value_or(target.cameraFov);
    target = _cameraManager().columns().UpdateCameraParam(target);
    MoveCameraByFixingPosition(
        target, CameraViewType::Normal,
        {this, [this, target] { _cameraManager().ChangeCamera(CameraStateType::Normal, target); }});
}

/// Who is seen from there is awake before the camera arrives.
void CameraMoveController::MoveCameraByFixingPosition(const CameraMoveData& target, CameraViewType cameraMoveType,
                                                      Callback<void()> endAction) {
    _cameraManager().AllStopCameraMove();
    _cameraManager().ChangeCamera(CameraStateType::OnlyShow);
    auto& world = InteractiveObjectManager::Instance();
    world.StopCheckActorLOD();
    world.CheckIntersectArea(target);

    const CameraMoveData start = _cameraManager().CurrentCamera()->GetCurrentOriginalCameraData();
    bool isMenu = cameraMoveType == CameraViewType::Menu, isIdle = cameraMoveType == CameraViewType::NeglectMode;
    float seconds = isMenu ? menuChangeDuration : isIdle ? neglectModeTargetChangeDuration : normalDuration;
    Ease ease = isMenu ? menuEaseType : isIdle ? neglectModeEaseType : normalEaseType;
    _move = _Fly(start, target, seconds, ease).then(this, [endAction = std::move(endAction)] {
        InteractiveObjectManager::Instance().StartCheckActorLOD(0);
        endAction();
    });
}

void CameraMoveController::ForceStop() {
    if (!_move.playing()) return;
    _move.kill();
    InteractiveObjectManager::Instance().StartCheckActorLOD(0);
}

void CameraMoveController::DoAutoCamMove(const CameraMoveData& end, float aniTime) {
    ForceStop();
    Ref<CameraMoveBase> camera = _cameraManager().CurrentCamera();
    const CameraMoveData start = camera->GetCurrentOriginalCameraData();
    camera->UpdateTouchMoveOnOff(false);
    _move = sequence()
                .append(_Fly(start, end, 0.2f * aniTime, Ease::OutQuad))
                .wait(0.6f * aniTime)
                .append(_Fly(end, start, 0.2f * aniTime, Ease::OutQuad))
                .call(camera.get(), [camera] { camera->UpdateTouchMoveOnOff(true); });
    _move.inGameTime();
}

void CameraMoveController::DoAutoCamMoveNotReturn(const CameraMoveData& end, float aniTime) {
    ForceStop();
    Ref<CameraMoveBase> camera = _cameraManager().CurrentCamera();
    camera->UpdateTouchMoveOnOff(false);
    _move = _Fly(camera->GetCurrentOriginalCameraData(), end, aniTime, Ease::OutQuad);
}

Motion CameraMoveController::_Fly(const CameraMoveData& from, const CameraMoveData& to, float seconds, Ease ease) {
    return animate(0, 1, seconds, this,
                   [this, from, to](float share) { _cameraManager().CurrentCamera()->Show(from.towards(to, share)); })
        .ease(ease)
        .inGameTime();
}
