/*
 * Builds an actor around a model, prepares it for use and runs it from frame to frame. Make links
 * the model's animator and pivots, then Init sets up the path tracker and wandering; until that is
 * done, the frame and destroy handlers return at once. Showing and hiding add the actor to the
 * InteractiveObjectManager and take it out again, while pausing only changes its bounding and
 * detail. Detail here means how often the animator poses the model.
 */
#include "game/actors/BaseActor.h"

#include "engine/motion/Animator.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/Sidestep.h"
#include "game/actors/models/ModelActor.h"
#include "game/actors/parts/AttachObject.h"
#include "game/actors/states/ActorAnimationEventListener.h"
#include "game/actors/wandering/WanderingMovementBase.h"
#include "game/camera/CameraManager.h"
#include "game/data/definitions/DefsAnimation.h"
#include "game/framework/messages/LandMarkMessages.h"
#include "game/state/DecoDataInfo.h"
#include "game/travelers/TravelerInviteController.h"

COMPONENT(BaseActor)

/// A traveler with ways of its own has a template named after its id.
BaseActor& BaseActor::Make(const Asset<Template>& model, const CSVData::TravelerData& row, Ref<Object> parent) {
    // A row with id 12 asks for actors/actor-12 first; only if there is none does the grade choose
    // between the two common templates.
    auto kind = Asset<Template>::find("actors/actor-" + std::to_string(row.id));
    if (!kind)
        kind =
            Asset<Template>::find(row.grade == DefsValue::E_TravelerGrade::Vip ? "actors/vip-actor" : "actors/actor");
    auto& actor = kind->make<BaseActor>(parent);
    // The model is made below the Sidestep, which lets _TakeModel find that again by searching
    // upwards.
    actor._TakeModel(model->make(&actor.object().find<Sidestep>()->object()));
    return actor;
}

void BaseActor::_TakeModel(Object& model) {
    sidestep = model.findAbove<Sidestep>();
    animationController = model.find<Animator>();
    // The listener sits on the animator's object and not on the actor's, so it has to be told whom
    // it serves.
    animationController->object().add<ActorAnimationEventListener>().target = this;
    custom = model.find("custom");
    head = ModelActor::PivotOf(model, AttachPivotType::Head);
    neck = ModelActor::PivotOf(model, AttachPivotType::Neck);
    back = ModelActor::PivotOf(model, AttachPivotType::Back);
    eye = ModelActor::PivotOf(model, AttachPivotType::Eye);
    mouth = ModelActor::PivotOf(model, AttachPivotType::Mouth);
    leftHand = ModelActor::PivotOf(model, AttachPivotType::LeftHand);
    rightHand = ModelActor::PivotOf(model, AttachPivotType::RightHand);
}

void BaseActor::onCreate() { _happinessLevel.Init(*this); }

void BaseActor::Init(const ActorPrivateData& data, bool isNewbie) {
    passErrCount = 0;
    _privateData = data;
    // Data without a table row is accepted and gives -1, but TableData() must not be called then,
    // as it dereferences the row.
    actorId = data.tableData ? data.tableData->id : -1;
    _isNewbie = isNewbie;
    // IsOnSpot compares the parent with this, and _ReturnHome hangs the actor back here, so Init
    // has to run while it is at its proper place.
    _home = object().parent();
    ::AttachObject::Prepare(umbrellaPrefab, 5);
    ::AttachObject::Prepare(footstepPrefab, 10);
    InitAnimator();
    UpdateLowerState(LowerBodyState::Standing);
    // No two breathe and blink in step.
    animationController->play("Blink", worldDice().range(0.f, 1.f));
    animationController->play("Stand", worldDice().range(0.f, 1.f));
    astarAI = get<AstarAI>();
    astarAI->AstarAIInit(*this);
    if ((wanderingMovement = get<WanderingMovementBase>())) wanderingMovement->Init(*this);
    // Set last, since onFrame relies on what was set up above.
    _initialized = true;
}

void BaseActor::onEnable() {
    _messages.Listen(this, &BaseActor::_OnPlaySkillAnimation);
    // Before Init the animator is left to Init itself; later enables set it up again.
    if (_initialized) InitAnimator();
}

/// Whoever waits for it or behind it goes on.
void BaseActor::onDestroy() {
    // The manager may be gone already when everything is torn down, and an actor that was never
    // initialized has nothing to give back.
    if (!_initialized || !InteractiveObjectManager::IsAlive()) return;
    CancelInteraction();
    OnDisableInteraction();
}

void BaseActor::onFrame() {
    if (!_initialized) return;
    // Closes a share of the gap each frame: with a delta of 0.1 the share is 0.3, so from 0
    // towards 1 the speed goes to 0.3 and then to 0.51.
    _curSpeed = lerp(_curSpeed, _toSpeed, clocks().gameDelta() * 3);
    animationController->speed = clocks().gameScale();
    if (_curLowerState == LowerBodyState::Moving) animationController->set(DefsAnimation::param_Speed, _curSpeed);
}

// Being in the world

void BaseActor::OnEnableInteraction() {
    InteractiveObjectManager::Instance().AddActor(*this);
    EnableInteractionBounding(true);
}

void BaseActor::OnDisableInteraction() {
    InteractiveObjectManager::Instance().RemoveActor(*this);
    EnableInteractionBounding(false);
}

void BaseActor::EnableInteractionBounding(bool enable) {
    // Others aren't met through their bounding, so for them not even the flag changes.
    if (!_isNewbie) return;
    _enableInteractionBounding = enable;
    auto& world = InteractiveObjectManager::Instance();
    enable ? world.AddInteractiveBoundingObject(*this) : world.RemoveInteractiveBoundingObject(*this);
}

void BaseActor::DoShowActor(bool checkDecoInvite) {
    // Read before show() changes it. Only an actor that was hidden is placed anew; one in plain
    // view would jump.
    const bool wasHidden = !object().shown();
    object().show();
    OnEnableInteraction();
    if (wasHidden && InteractiveObjectManager::Instance().isInitialized()) {
        // Unplaced is no land to stand on, so such an actor begins at Arrival.
        Resume(_curNavGroupId == NavGroup::Unplaced ? NavGroup::Arrival : _curNavGroupId);
        // Queued actions go first; moving on would cut them short.
        if (_actionCommandQueue.empty()) _GoOn();
    }
    if (auto guests = TravelerInviteController::Instance(); guests && checkDecoInvite)
        guests->RemoveInviteTraveler(actorId, false);
}

void BaseActor::DoHideActor(bool checkDecoInvite) {
    // It lets go of others and leaves the manager before it is hidden.
    CancelInteraction();
    OnDisableInteraction();
    if (checkDecoInvite) DecoDataInfo::Instance()->SaveLocalDecoInviteTravelerRemove(actorId);
    object().hide();
}

void BaseActor::Pause() {
    _isPausing = true;
    // The actor that the camera targets keeps its detail while paused.
    if (!IsViewed()) ForceLODLevel(lowestLevel);
    EnableInteractionBounding(false);
}

void BaseActor::Resume() {
    _isPausing = false;
    ForceLODLevel(-1);
    // The feet start from rest, and UpdateMovement sets the speed again once the path tracker
    // reports.
    _toSpeed = 0;
    EnableInteractionBounding(true);
}

bool BaseActor::IsViewed() const {
    if (!CameraManager::CheckInstance()) return false;
    const CameraManager& cameras = *CameraManager::Instance();
    return cameras.IsTargetView() && cameras.targetViewController->targetActor == this;
}

// Detail

void BaseActor::ForceLODLevel(int level) {
    // Acts only on a change, so it can be called each frame with the same level.
    if (std::exchange(_forceLodLevel, level) != level) _ShowLevel(level);
}

void BaseActor::CheckCameraVolume(Vec3 direction, Vec3 position, Vec3 up, float fov) {
    // With a fov of 50 the limit is 30: at 31 the actor drops to the lowest level, at 29 none is
    // forced.
    const bool isAside = signedAngle(direction, transform().position() - position, up) > fov * 0.6f;
    ForceLODLevel(isAside ? lowestLevel : -1);
}

// Every level but the lowest, -1 included, gives a posing interval of 1.
void BaseActor::_ShowLevel(int level) { animationController->posesEvery = level == lowestLevel ? 6 : 1; }
// Reads the posing interval and not _forceLodLevel, so it is false after ForceReleaseLOD, which
// leaves the forced level as it was.
bool BaseActor::IsLowestLevel() const { return animationController->posesEvery > 1; }
