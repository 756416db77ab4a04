/*
 * Flies the camera to a target, hands it to the TargetViewCamera on arrival and flies it home
 * again. During both flights the camera state is OnlyShow and the animation in _flight shows the
 * poses, while the sound fades along on the way in from home and on the way back. The target in
 * targetData marks the view as on, so it stays set until the flight home has ended; _isStopping
 * tells the way back from the way in. _LeaveTarget undoes the rest for both kinds of ending.
 */
#include "game/camera/TargetViewController.h"

#include "engine/store/Store.h"
#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/camera/DecoModeCamera.h"
#include "game/camera/TargetViewCamera.h"
#include "game/camera/TouchManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/framework/sound/VolumeController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

using Pebblestone::Actor::BaseActor;

COMPONENT(TargetViewController)

CameraManager& TargetViewController::_cameraManager() const { return *get<CameraManager>(); }
TargetViewCamera& TargetViewController::CurrentTargetViewCamera() const { return *get<TargetViewCamera>(); }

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
    // The empty one does no harm, as the call looks for the SoundManager again.
    if (!sounds) return {};
    const VolumeController& volumes = *sounds->volumeController;
    float places = sounds->ambientController->GetAmbientVolumeByFov(true, fov), now = volumes.AmbientVolume();
    // Places that are already as loud as the goal or louder give their own volume as the least:
    // 0.8 with a goal of 0.5 gives 0.8, while 0.3 gives 0.
    return {volumes.BGMVolumeRatio(), places, now >= places ? now : 0};
}

static Fading fadingOut(float fov) {
    auto sounds = SoundManager::Instance();
    if (!sounds) return {};
    auto [music, leastPlaces] = sounds->ambientController->GetAmbientBgmVolumeByFov(fov);
    return {music, sounds->ambientController->GetAmbientVolumeByFov(false, fov), leastPlaces};
}

// There

void TargetViewController::StartTargetView(TargetViewTargetType type, Object& target, Vec3 targetOffset,
                                           Callback<void()> endMoveCall) {
    _cameraManager().cameraMoveController->ForceStop();
    // This and the actor are read before _SetTarget replaces them; afterwards the view would count
    // as on in any case.
    const bool wasOn = IsTargetView();
    const Ref<BaseActor> seen = targetActor;
    _SetTarget(type, target, targetOffset);
    _cameraManager().ChangeCamera(CameraStateType::OnlyShow);
    // The angle is kept when the new target is a thing or the same guest. From one guest to
    // another the camera picks a new angle that shows the face.
    _FlyIn(wasOn, wasOn && (!targetActor || targetActor == seen), std::move(endMoveCall));
}

void TargetViewController::_SetTarget(TargetViewTargetType type, Object& target, Vec3 targetOffset) {
    targetData.UpdateTarget(type, target, targetOffset);
    if (type == TargetViewTargetType::Traveler)
        SetTargetViewActor(target.get<BaseActor>());
    else
        targetActor = nullptr;
    isTargetTouch = true;
    // A new target chosen during the flight home turns that into a flight in.
    _isStopping = false;
}

void TargetViewController::StartOffsetTargetView(TargetViewTargetType type, Object& target, Vec3 targetOffset) {
    // Comes before the start, so that the flight already aims at the pose above the menu.
    CurrentTargetViewCamera().MenuTargetViewStart(true, type);
    StartTargetView(type, target, targetOffset);
    // Comes after the start, because _SetTarget allows these taps again.
    isTargetTouch = false;
}

void TargetViewController::MoveOffsetY(bool isOn, bool targetTouch) {
    if (!IsTargetView()) return;
    isTargetTouch = targetTouch;
    CurrentTargetViewCamera().MoveOffsetY(isOn);
}

void TargetViewController::SetPauseTargetCamera(bool isPaused) {
    _isPauseTargetCamera = isPaused;
    // Stays set when the pause ends, which is what lets Approach ease the camera to the moved
    // target. The next touch or the end of the view clears it.
    if (isPaused) CurrentTargetViewCamera().SetDecoMove(true);
}

/// From any target to another all stays as loud as it is.
void TargetViewController::_FlyIn(bool changeTarget, bool keepsRotation, Callback<void()> endMoveCall) {
    // The flight starts from what is on the screen now, which may be halfway through another
    // flight.
    const CameraMoveData from = _cameraManager().CurrentCamera()->GetCurrentOriginalCameraData();
    const bool isAtHome = GamePlayManager::Instance()->PlayMode() != GamePlayMode::DecoObject;
    // The zoom of the player goes on, not that of a cut-scene.
    const float fov = isAtHome && !changeTarget ? _cameraManager().Home().cameraFov : from.cameraFov;
    TargetViewCamera& camera = CurrentTargetViewCamera();
    // Comes before FaceTarget, which looks for the face starting from these angles.
    camera.StartTargetView(keepsRotation ? from.cameraRot : camera.StartAngle(targetData.targetType), fov);
    if (targetActor) {
        if (!keepsRotation) camera.FaceTarget(); // else it turns as it goes: the straight way may lead over the guest
        // The check of the LOD rests while the camera flies to a guest, whose group has its level
        // forced, and starts again on arrival.
        InteractiveObjectManager::Instance().StopCheckActorLOD();
        InteractiveObjectManager::Instance().ForceLODLevel(targetActor->CurNavGroupId());
    }
    // Two flights at a time would both move the camera.
    _flight.kill();
    // The start and the volumes are fixed here, but the pose at the target is worked out again at
    // each step, for the guest may walk on.
    _flight = animate(0, 1, normalTargetChangeTime, this,
                      [this, from, changeTarget, fade = fadingIn(camera.PoseAtTarget().cameraFov)](float share) {
                          _ShowOnTheWayIn(from, share);
                          if (!changeTarget) fade(share);
                      })
                  .ease(normalEaseType)
                  .inGameTime()
                  .then(this, [this, endMoveCall = std::move(endMoveCall)] {
                      _cameraManager().ChangeCamera(CameraStateType::TargetView);
                      InteractiveObjectManager::Instance().StartCheckActorLOD(0);
                      endMoveCall(); // last, for it may take the camera elsewhere
                  });
}

void TargetViewController::_ShowOnTheWayIn(const CameraMoveData& from, float share) {
    // Only the picture waits; the share of the flight runs on. Afterwards Approach closes the gap.
    if (_isPauseTargetCamera) return;
    TargetViewCamera& camera = CurrentTargetViewCamera();
    camera.Turn(clocks().gameDelta());
    camera.Approach(from.towards(camera.PoseAtTarget(), share), clocks().gameDelta());
    // Measured after Approach has moved the camera, so the blur fits the pose just shown.
    if (targetData.targetType == TargetViewTargetType::Traveler)
        _cameraManager().SetBokehDistance(distance(transform().position(), targetData.pos()));
}

// And back

void TargetViewController::StopTargetView(Callback<void()> endMoveCall) {
    // A second stop during the flight home changes nothing, and its endMoveCall is dropped.
    if (!IsTargetView() || _isStopping) return;
    if (GamePlayManager::Instance()->PlayMode() == GamePlayMode::DecoObject) {
        // In this mode the DecoModeCamera takes over at once, without a flight.
        ForceStop();
        _cameraManager().ChangeCamera(CameraStateType::DecoMode);
        return get<DecoModeCamera>()->SetCameraPosImmediately();
    }
    // Keeps the target, whose place _FlyBack still needs.
    _LeaveTarget();
    _cameraManager().ChangeCamera(CameraStateType::OnlyShow);
    _FlyBack(std::move(endMoveCall));
}

/// The player's zoom stays, and the camera turns away from the target only as it leaves.
void TargetViewController::_FlyBack(Callback<void()> endMoveCall) {
    const CameraMoveData from = _cameraManager().CurrentCamera()->GetCurrentOriginalCameraData();
    CameraMoveData back = _cameraManager().Home();
    back.cameraFov = from.cameraFov;
    // Above a menu it did not look at the target itself; it would jump there.
    const Vec3 seen = from.cameraPos + from.cameraFoward() * distance(from.cameraPos, targetData.pos());
    InteractiveObjectManager::Instance().CheckIntersectArea(back);
    _flight = animate(0, 1, normalTargetStopChangeTime, this,
                      [this, from, back, seen, fade = fadingOut(back.cameraFov)](float share) {
                          CameraMoveData facing = from;
                          // Only the angles change here: they look at that point from where the
                          // straight way home has got to. The position stays the one at the start,
                          // which towards then moves by the share.
                          facing.cameraRot = Quat::look(seen - lerp(from.cameraPos, back.cameraPos, share)).angles();
                          _cameraManager().CurrentCamera()->Show(facing.towards(back, share));
                          // The nearness runs from 1 down to 0 here, the other way round than in
                          // _FlyIn.
                          fade(1 - share);
                      })
                  .ease(normalEaseType)
                  .inGameTime()
                  .then(this, [this, back, endMoveCall = std::move(endMoveCall)] {
                      // From here on IsTargetView is false. It comes before the camera changes and
                      // before endMoveCall, which may thus start a new view.
                      targetData.target = nullptr;
                      _cameraManager().ChangeCamera(CameraStateType::Normal, back);
                      InteractiveObjectManager::Instance().StartCheckActorLOD(0);
                      endMoveCall();
                  });
}

// Picks no other camera state; that is left to the caller.
void TargetViewController::ForceStop() {
    if (!IsTargetView()) return;
    _LeaveTarget();
    // No flight home follows that would clear it.
    targetData.target = nullptr;
}

void TargetViewController::_LeaveTarget() {
    // Set first, so that a StopTargetView which one of the steps below leads to returns at once.
    _isStopping = true;
    _isPauseTargetCamera = false;
    // A flight in that ran on would give the camera to the TargetViewCamera at its end.
    _flight.kill();
    CurrentTargetViewCamera().StopTargetView();
    isTargetTouch = true;
    if (auto touches = TouchManager::Instance()) touches->ResetTarget();
    UIManager& screens = UIManager::Instance();
    if (screens.IsOpen(E_UIType::TargetViewDetailUI)) screens.Close(E_UIType::TargetViewDetailUI);
}

void TargetViewController::SetTargetViewActor(Ref<BaseActor> baseActor) {
    // Without an actor, the one chosen before and the stored id both stay.
    if (!baseActor) return;
    targetActor = baseActor;
    settings().set(DefsValue::ConstantValue::TARGET_VIEW_ACTOR_ID, baseActor->actorId);
}

Ref<BaseActor> TargetViewController::GetTargetViewLowHappyLevelTraver() const {
    using DefsValue::TutorialValue::TUTORIAL_HAPPY_LEVEL_UP_ID;
    if (!LocalUserInfo::Instance()->IsClearedTutorial(TUTORIAL_HAPPY_LEVEL_UP_ID)) return nullptr;
    auto rank = [](BaseActor& actor) {
        // Pairs compare by the first part and then the second. With 20 missing for each, level 3
        // goes before level 2, as -3 is less than -2.
        return std::pair(actor.HappinessLevel().GetRemainExp(), -actor.HappinessLevel().GetHappinessLevel());
    };
    Ref<BaseActor> nearest;
    // Equal ranks keep the one met first.
    for (const auto& [id, actor] : TravelerController::Instance()->travelerDic)
        if (actor->HappinessLevel().IsLevelUpPossible() && (!nearest || rank(*actor) < rank(*nearest))) nearest = actor;
    return nearest;
}
