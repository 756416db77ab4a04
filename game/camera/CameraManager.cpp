/*
 * Chooses which mode moves the main camera, reports what it sees and switches effects on the
 * picture. ChangeCamera makes one CameraMoveBase current; onLateFrame executes it and then reports
 * a changed view to the ambient sounds and the InteractiveObjectManager. The default view comes
 * from the current place's camera data, which therefore have to be set before anybody asks for it.
 * Scripted moves are left to the CameraMoveController, and the home view is kept by the
 * NormalCamera.
 */
#include "game/camera/CameraManager.h"

#include "engine/template/Template.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/camera/NormalCamera.h"
#include "game/camera/PostEffectController.h"
#include "game/camera/TouchManager.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/scenery/NotMoveCloudBox.h"
#include "game/scenery/TravelPlace.h"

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
    // Has to come first, as the default view in the next line is computed from the place data set
    // here.
    UpdateCameraDataByOpenPlace();
    ChangeCamera(CameraStateType::Normal, GetOriginDataByDefaultCamera());
    DoOnOffCineMachine(false);
}

void CameraManager::LoadEnd() {
    mainCamera()->setEnabled(false); // it would draw all islands behind the loading screen
    ToggleOutline(false);
    ToggleBokeh(false, 10);
    ToggleBlur(false);
    ToggleBlackAndWhite(false);
}

void CameraManager::onLateFrame() {
    // A blocked frame leaves _isViewChanged as it is, so the change is reported once the block is
    // lifted.
    if (_updateBlock) return;
    if (_currentCamera) _currentCamera->Execute(clocks().gameDelta());
    // Clearing the flag while reading it turns several changes into one report. It comes after
    // Execute, so a change made by the mode in this frame is included.
    if (std::exchange(_isViewChanged, false)) _ReportView();
}

void CameraManager::_ReportView() {
    // While the target view is flying the volumes are left alone, but the areas are still updated.
    const bool isFading = targetViewController && targetViewController->IsFlying();
    if (auto sounds = SoundManager::Instance())
        sounds->ambientController->UpdateAmbientSoundGroups(*mainCamera(), !isFading, IsTargetView(), false);
    InteractiveObjectManager::Instance().CheckIntersectArea(
        {transform().position(), transform().angles(), mainCamera()->fieldOfView});
}

// Who moves it

void CameraManager::ChangeCamera(CameraStateType type) {
    if (_currentCamera) {
        // Asking for the running mode neither ends it nor starts it anew.
        if (_currentCamera->cameraStateType() == type) return;
        _currentCamera->EndCamera();
    }
    // Set before StartCamera, so whatever that calls already finds the new mode as the current
    // one.
    _currentCamera = &GetCameraMoveBase(type);
    _currentCamera->StartCamera();
    UpdateCameraView();
}

void CameraManager::ChangeCamera(CameraStateType type, const CameraMoveData& setCameraData) {
    ChangeCamera(type);
    // Follows the switch, so StartCamera can't overwrite the data. They are also applied when the
    // mode was already running.
    _currentCamera->SetCameraData(setCameraData);
}

CameraMoveBase& CameraManager::GetCameraMoveBase(CameraStateType type) const {
    for (const Ref<CameraMoveBase>& mode : object().findAll<CameraMoveBase>())
        if (mode->cameraStateType() == type) return *mode;
    // Callers get a reference and check nothing, so a mode that isn't there has to end in an
    // exception.
    throw std::logic_error("the camera has no mode " + std::string(enumName(type)));
}

void CameraManager::AllStopCameraMove() {
    cameraMoveController->ForceStop();
    targetViewController->ForceStop();
}

// Home

static NormalCamera& playersCamera(const CameraManager& cameras) { return *cameras.get<NormalCamera>(); }

CameraMoveData CameraManager::Home() const { return playersCamera(*this).Aim(); }

void CameraManager::SetHome(const CameraMoveData& view) { playersCamera(*this).RestAt(view); }

void CameraManager::SetHomeAbove(Vec3 point) {
    CameraMoveData view = GetOriginDataByDefaultCamera();
    const Vec3 ahead = view.cameraFoward();
    // Goes back from the point along the line of sight until the camera has its old height, which
    // keeps the point in the middle of the view. With a camera height of 10, a point at height 0
    // and ahead.y at -0.5, the factor is -20, and -20 * -0.5 gives the height of 10 again. The
    // default view must not be level, as ahead.y is the divisor.
    view.cameraPos = point + ahead * ((view.cameraPos.y - point.y) / ahead.y);
    SetHome(view);
}

// Scenes that play by themselves

void CameraManager::DoAutoCamMove(Vec3 endPos, Vec3 endAngle, float endFov, float aniTime) {
    cameraMoveController->_VisitAndReturn({endPos, endAngle, endFov}, aniTime);
}

void CameraManager::DoAutoCamMoveNotReturn(Vec3 endPos, Vec3 endAngle, float endFov, float aniTime) {
    cameraMoveController->_GoAndStay({endPos, endAngle, endFov}, aniTime);
}

void CameraManager::DoOnOffCineMachine(bool cineCamOn, Ref<Camera> cineCam) {
    if (cineCamOn && cineCam) {
        // The scene's camera takes over effects and smoothing, so the look of the picture doesn't
        // jump when it replaces the main one.
        cineCam->effects = mainCamera()->effects;
        cineCam->smoothing = mainCamera()->smoothing;
    }
    mainCamera()->setEnabled(!cineCamOn);
    if (auto touches = TouchManager::Instance()) touches->SetTouchOnOffByCineMachine(cineCamOn);
}

// What it sees

void CameraManager::SetCameraView(CameraViewType view) {
    // Setting the same view again would start the menu's camera move once more.
    if (view == _cameraView) return;
    _cameraView = view;
    cameraMoveController->MoveCameraMenu();
}

// The places that it flies over

/// A scene without places says itself how it is seen.
void CameraManager::UpdateCameraDataByOpenPlace() {
    Ref<TravelPlace> place = TravelAreaController::Instance()->GetCurrentPlace();
    UpdateCameraDataByOpenPlace(place ? place->placeCameraData : scenes().findFirst<PlaceCameraData>());
}

void CameraManager::UpdateCameraDataByOpenPlace(Ref<PlaceCameraData> data) {
    _currentPlaceCameraData = data;
    AddPlaceCameraData(data);
}

CameraMoveData CameraManager::GetOriginDataByDefaultCamera() const {
    // Needs place data from UpdateCameraDataByOpenPlace, as the pointer is dereferenced here.
    return GetDefaultCameraMoveBase().GetCameraDataConversionByThis(_currentPlaceCameraData->cameraBaseData);
}

// Effects on the whole picture

void CameraManager::ToggleBokeh(bool enable, float distance) {
    // Where _possibleBokeh is false the effect stays off, whatever the caller wants.
    _Toggle(bokehFeature, enable && _possibleBokeh);
    // A distance of -1 means that the present one is kept.
    if (distance != -1) SetBokehDistance(distance);
}

void CameraManager::SetBokehDistance(float distance) {
    if (PossibleBokeh()) bokehFeature->focusDistance = distance;
}

void CameraManager::SetBokehFocalLength(float focalLength) {
    if (PossibleBokeh()) bokehFeature->focalLength = focalLength;
}

// Effects that follow the player's settings

Object& CameraManager::volumeProfile() {
    // Made from its template at the first call and kept, so later callers share the same object
    // and its settings.
    if (!_volumeProfile) _volumeProfile = &Asset<Template>::find("VolumeProfile/MainProfile")->make(&object());
    return *_volumeProfile;
}

void CameraManager::AddPostEffectController(Ref<PostEffectController> controller) {
    // Taken out first, so a controller that is added twice is still updated once, now as the last.
    RemovePostEffectController(controller);
    _postEffectControllers.push_back(controller);
}

void CameraManager::RemovePostEffectController(Ref<PostEffectController> controller) {
    std::erase(_postEffectControllers, controller);
}

void CameraManager::UpdateGraphicOption() {
    for (const Ref<PostEffectController>& controller : _postEffectControllers) controller->UpdatePostEffectSetting();
}

void CameraManager::UpdateSpecialEffects() {
    for (const Ref<PostEffectController>& controller : _postEffectControllers) controller->UpdateSpecialEffects();
}

void CameraManager::SetWorldCovered(bool isCovered) { mainCamera()->covered = isCovered; }

static void moveClouds(int placeCnt, float seconds) {
    // A scene may have no cloud box, and then nothing is moved.
    if (auto clouds = scenes().findFirst<NotMoveCloudBox>()) clouds->MakeRoom(placeCnt, seconds);
}

// Zero seconds put the clouds in place at once for the places already open, while
// ChangeBasicCloudPos lets them take cloudMoveTime for a count given by the caller.
void CameraManager::SetBasicCloudPos() { moveClouds(TravelAreaController::Instance()->OpenTravelPlaceCount(), 0); }

void CameraManager::ChangeBasicCloudPos(int placeCnt) { moveClouds(placeCnt, cloudMoveTime); }
