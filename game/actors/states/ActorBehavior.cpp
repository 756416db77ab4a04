/*
 * Turns the callbacks of animator states into calls on the actor given by Init. The base class
 * handles the engine's enter, play and exit and passes them on only when there is a target, so the
 * subclasses can rely on a valid actor.
 */
#include "game/actors/states/ActorBehavior.h"

#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"

COMPONENT(StartMoveBehavior)
COMPONENT(EndActionBehavior)
COMPONENT(EndCustomActionBehavior)
COMPONENT(TargetViewBehavior)
COMPONENT(TargetViewStartEndBehavior)

void ActorBehavior::Init(BaseActor& actor) { _target = &actor; }

void ActorBehavior::onEnter(Animator& animator) {
    // Reset even without a target, so that Seconds and Once start afresh on each entry.
    _timer = 0;
    _isDone = false;
    if (_target) Enter(*_target, animator);
}

void ActorBehavior::onPlay(Animator&, float progress) {
    _timer += clocks().gameDelta();
    if (_target) Play(*_target, progress);
}

void ActorBehavior::onExit(Animator&) {
    if (_target) Exit(*_target);
}

void StartMoveBehavior::Play(BaseActor& actor, float) {
    if (actor.CurLowerState() == LowerBodyState::Moving && actor.IsWaitForMovement())
        actor.StartMoveFromAnimationState();
}

void EndActionBehavior::Enter(BaseActor& actor, Animator&) {
    // The exchange clears the flag, so only the first entry is passed over and each later one ends
    // the action.
    if (!std::exchange(firstStart, false)) actor.EndActionFromAnimation();
}

/// The state may have been cut short by whoever has the actor now.
void EndCustomActionBehavior::Exit(BaseActor& actor) {
    if (!actor.IsWanadering() && !actor.IsEngaged()) actor.PlayWandering();
    if (isFeedAnimation) actor.ShowDoubleHeartEffect();
}

static void follow(BaseActor& actor, Object& target, Vec3 offset) {
    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    if (view.IsLeaving()) return;
    view.SetTargetViewActor(&actor);
    view.StartTargetView(TargetViewTargetType::Traveler, target, offset);
}

void TargetViewBehavior::Enter(BaseActor& actor, Animator&) {
    _followsNeck = false;
    // Runs the check at once, so a camera already on the actor changes over on entry.
    Play(actor, 0);
}

void TargetViewBehavior::Play(BaseActor& actor, float) {
    const bool followed = std::exchange(_followsNeck, actor.IsViewed());
    // Acts only when viewing begins: a camera that arrives halfway through the state is caught,
    // and one that stays is not restarted each frame.
    if (_followsNeck && !followed) follow(actor, *actor.neck, {});
}

void TargetViewBehavior::Exit(BaseActor& actor) {
    _followsNeck = false;
    if (actor.IsViewed()) follow(actor, actor.object(), actor.astarAI->targetViewOffset);
}
