#include "game/camera/CameraManager.h"

#include "game/camera/CameraMoveController.h"
#include "game/camera/TouchManager.h"
#include "game/economy/TravelAreaController.h"
#include "game/economy/TravelPlace.h"
#include "game/framework/MessageSender.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/shell/TimeManager.h"
#include "game/world/InteractiveObjectManager.h"

COMPONENT(CameraManager)

void CameraManager::onCreate() {
    targetViewController = get<TargetViewController>();
    cameraMoveController = get<CameraMoveController>();
    outlineFeature = get<Outline>();
    blurFeature = get<Blur>();
    bokehFeature = get<DepthOfField>();
    blackAndWhiteFeature = get<BlackAndWhite>();
}

void CameraManager::SyncData() {
    UpdateCameraDataByOpenPlace();
    ChangeCamera(CameraStateType::Normal, GetOriginDataByDefaultCamera());
}

void CameraManager::onLateFrame() {
    if (_updateBlock) return;
    if (_currentCamera) _currentCamera->Execute(TimeManager::Instance().deltaTime());
    if (std::exchange(_isViewChanged, false)) _ReportView();
}

void CameraManager::_ReportView() {
    const bool isFading = targetViewController && targetViewController->IsFlying();
    if (auto sounds = SoundManager::Instance())
        sounds->ambientController->UpdateAmbientSoundGroups(*mainCamera(), !isFading, IsTargetView(), false);
    InteractiveObjectManager::Instance().CheckIntersectArea(
        {transform().position(), transform().angles(), mainCamera()->fieldOfView});
}

// Who moves it

void CameraManager::ChangeCamera(CameraStateType type) {
    if (_currentCamera) {
        if (_currentCamera->cameraStateType() == type) return;
        _currentCamera->EndCamera();
    }
    _currentCamera = &_Mode(type);
    _currentCamera->StartCamera();
    UpdateCameraView();
}

void CameraManager::ChangeCamera(CameraStateType type, const CameraMoveData& data) {
    _Mode(type).SetCameraData(data);
    ChangeCamera(type);
    UpdateCameraView();
}

CameraMoveBase& CameraManager::_Mode(CameraStateType type) const {
    for (const Ref<CameraMoveBase>& mode : object().findAll<CameraMoveBase>())
        if (mode->cameraStateType() == type) return *mode;
    throw std::logic_error("the camera has no mode " + std::string(enumName(type)));
}

void CameraManager::AllStopCameraMove() {
    cameraMoveController->ForceStop();
    targetViewController->ForceStop();
}

void CameraManager::SetCameraView(CameraViewType view) {
    if (view == _cameraView) return;
    _cameraView = view;
    cameraMoveController->MoveCameraMenu(view);
    MessageSender::Instance().UpdateQuestNoti(view != CameraViewType::Menu);
}

// The places that it flies over

void CameraManager::UpdateCameraDataByOpenPlace() {
    UpdateCameraDataByOpenPlace(TravelAreaController::Instance()->GetCurrentPlace()->placeCameraData);
}

void CameraManager::UpdateCameraDataByOpenPlace(Ref<PlaceCameraData> data) {
    _currentPlaceCameraData = data;
    AddPlaceCameraData(data);
}

CameraMoveData CameraManager::GetOriginDataByDefaultCamera() const {
    return _columns.UpdateCameraParam(_currentPlaceCameraData->cameraBaseData);
}

// Effects on the whole picture

void CameraManager::DoOnOffCineMachine(bool cineCamOn) {
    mainCamera()->setEnabled(!cineCamOn);
    TouchManager::Instance()->SetTouchOnOffByCineMachine(cineCamOn);
}
