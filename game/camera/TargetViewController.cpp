#include "game/camera/TargetViewController.h"

#include "engine/store/Store.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/camera/TargetViewCamera.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/framework/sound/VolumeController.h"
#include "game/travelers/BaseActor.h"
#include "game/travelers/TravelerController.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/world/InteractiveObjectManager.h"

COMPONENT(TargetViewController)

using Pebblestone::Actor::BaseActor;
namespace ConstantValue = DefsValue::ConstantValue;

static constexpr const char* lastActor = "TARGET_VIEW_ACTOR_ID";

CameraManager& TargetViewController::_cameraManager() const { return *get<CameraManager>(); }
TargetViewCamera& TargetViewController::_camera() const { return *get<TargetViewCamera>(); }

/// How loud music and places are on the way to a view or back from it.
struct Fading {
    float music, places, leastPlaces;
    void operator()(float nearness) const {
        if (auto sounds = SoundManager::Instance())
            sounds->ambientController->UpdateAmbientVolume(nearness, music, leastPlaces, places);
    }
};

static Fading fadingIn(float fov) {
    auto sounds = SoundManager::Instance();
    if (!sounds) return {};
    const VolumeController& volumes = *sounds->volumeController;
    float places = sounds->ambientController->GetAmbientVolumeByFov(true, fov), now = volumes.AmbientVolume();
    return {volumes.BGMVolumeRatio(), places, now >= places ? now : 0};
}

static Fading fadingOut(float fov) {
    auto sounds = SoundManager::Instance();
    if (!sounds) return {};
    auto [music, leastPlaces] = sounds->ambientController->GetAmbientBgmVolumeByFov(fov);
    return {music, sounds->ambientController->GetAmbientVolumeByFov(false, fov), leastPlaces};
}

void TargetViewController::StartTargetView(TargetViewTargetType type, Object& target, Vec3 targetOffset,
                                           Callback<void()> endMoveCall) {
    _cameraManager().cameraMoveController->ForceStop();
    const CameraMoveData now = _cameraManager().CurrentCamera()->GetCurrentOriginalCameraData();
    const bool wasOn = IsTargetView();
    if (!wasOn) {
        _returnCameraData = _nextReturn.value_or(now);
        _nextReturn.reset();
    }
    _SetTarget(type, target, targetOffset);
    _cameraManager().ChangeCamera(CameraStateType::OnlyShow);
    _cameraManager().ToggleBokeh(bool(targetActor));
    _FlyIn(wasOn ? now.cameraRot : _camera().StartAngle(type), std::move(endMoveCall));
}

void TargetViewController::_SetTarget(TargetViewTargetType type, Object& target, Vec3 targetOffset) {
    targetData.UpdateTarget(type, target, targetOffset);
    targetActor = type == TargetViewTargetType::Traveler ? target.findAbove<BaseActor>() : nullptr;
    if (targetActor) settings().set(lastActor, targetActor->actorId);
    isTargetTouch = true;
    _isStopping = false;
}

void TargetViewController::StartOffsetTargetView(TargetViewTargetType type, Object& target, Vec3 targetOffset) {
    _camera().MoveOffsetY(true);
    StartTargetView(type, target, targetOffset);
    isTargetTouch = false;
}

void TargetViewController::MoveOffsetY(bool isOn, bool targetTouch) {
    if (!IsTargetView()) return;
    isTargetTouch = targetTouch;
    _camera().MoveOffsetY(isOn);
}

void TargetViewController::_FlyIn(Vec3 angles, Callback<void()> endMoveCall) {
    const CameraMoveData from = _cameraManager().CurrentCamera()->GetCurrentOriginalCameraData();
    _camera().StartTargetView(angles, from.cameraFov);
    InteractiveObjectManager::Instance().StopCheckActorLOD();
    _flight.kill();
    _flight = animate(0, 1, normalTargetChangeTime, this,
                      [this, from, fade = fadingIn(from.cameraFov)](float share) {
                          CameraMoveData there = _camera().PoseAtTarget();
                          _cameraManager().CurrentCamera()->Show(from.towards(there, share));
                          _cameraManager().SetBokehDistance(distance(transform().position(), targetData.pos()));
                          fade(share);
                      })
                  .ease(normalEaseType)
                  .inGameTime()
                  .then(this, [this, endMoveCall = std::move(endMoveCall)] {
                      endMoveCall();
                      _cameraManager().ChangeCamera(CameraStateType::TargetView);
                      InteractiveObjectManager::Instance().StartCheckActorLOD(0);
                  });
}

void TargetViewController::StopTargetView(Callback<void()> endMoveCall) {
    if (!IsTargetView() || _isStopping) return;
    if (GamePlayManager::Instance()->PlayMode() == GamePlayMode::DecoObject) {
        _LeaveTarget();
        targetData.target = nullptr;
        return _cameraManager().ChangeCamera(CameraStateType::DecoMode);
    }
    _LeaveTarget();
    _cameraManager().ChangeCamera(CameraStateType::OnlyShow);
    _FlyBack(std::move(endMoveCall));
}

/// The player's zoom stays.
void TargetViewController::_FlyBack(Callback<void()> endMoveCall) {
    const CameraMoveData from = _cameraManager().CurrentCamera()->GetCurrentOriginalCameraData();
    CameraMoveData back = _returnCameraData;
    back.cameraFov = from.cameraFov;
    back = _cameraManager().columns().UpdateCameraParam(back);
    InteractiveObjectManager::Instance().CheckIntersectArea(back);
    _flight = animate(0, 1, normalTargetStopChangeTime, this,
                      [this, from, back, fade = fadingOut(back.cameraFov)](float share) {
                          _cameraManager().CurrentCamera()->Show(from.towards(back, share));
                          fade(1 - share);
                      })
                  .ease(normalEaseType)
                  .inGameTime()
                  .then(this, [this, back, endMoveCall = std::move(endMoveCall)] {
                      endMoveCall();
                      targetData.target = nullptr;
                      _cameraManager().ChangeCamera(CameraStateType::Normal, back);
                      InteractiveObjectManager::Instance().StartCheckActorLOD(0);
                  });
}

void TargetViewController::ForceStop() {
    if (!IsTargetView()) return;
    _LeaveTarget();
    targetData.target = nullptr;
}

void TargetViewController::_LeaveTarget() {
    _isStopping = true;
    _flight.kill();
    _camera().MoveOffsetY(false);
    _cameraManager().ToggleBokeh(false);
    isTargetTouch = true;
    targetActor = nullptr;
    UIManager& screens = UIManager::Instance();
    if (screens.IsOpen(E_UIType::TargetViewDetailUI)) screens.Close(E_UIType::TargetViewDetailUI);
}

Ref<BaseActor> TargetViewController::GetTargetViewButtonActor() const {
    const TravelerController& travelers = *TravelerController::Instance();
    const UIManager& screens = UIManager::Instance();
    auto last = travelers.GetActor(int(settings().integer(lastActor, ConstantValue::FIRST_ACTOR_ID)));
    bool mayBeSeen = last && (!screens.IsTutorialOn || screens.tutorialUI->CanTouchTargetInTutorial(last->actorId));
    return mayBeSeen ? last : travelers.GetActor(ConstantValue::FIRST_ACTOR_ID);
}
