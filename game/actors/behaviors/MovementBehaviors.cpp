#include "game/actors/behaviors/MovementBehaviors.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/spots/BaseSpot.h"
#include "game/data/definitions/DefsAnimation.h"
#include "game/framework/PluginUtil.h"
#include "game/framework/motion/BezierSpline.h"

COMPONENT(BezierMovementBehavior)
COMPONENT(ForwardMovementBehavior)
COMPONENT(JumpMovementBehavior)
COMPONENT(SplinePathMovementBehavior)
COMPONENT(PathMovementBehavior)
COMPONENT(TransportingActorBehavior)
COMPONENT(ArriveNewGroupBehavior)

void MovableActorBehavior::OnStart(BaseActor& target, float duration) {
    _playingMovableAction.stop();
    _playingMovableAction = _PlayMoavableAction(duration, &target);
}

void MovableActorBehavior::OnEnd(BaseActor& target) {
    _playingMovableAction.stop();
    _UpdateMove(1, target);
}

/// It also ends when the actor has been taken away without its action ending.
Routine MovableActorBehavior::_PlayMoavableAction(float duration, Ref<BaseActor> target) {
    for (float passed = 0; target && !target->ActionCommands().empty();) {
        passed += clocks().gameDelta();
        _UpdateMove(duration > 0 ? clamp01(passed / duration) : 1, *target);
        _Passed(passed, duration, *target);
        if (passed >= duration) break;
        co_await nextFrame();
    }
}

// Arcs

void BezierMovementBehavior::OnStart(BaseActor& target, float duration) {
    _from = (departurePivot ? departurePivot->transform() : target.transform()).position();
    _middlePosition = middlePivot ? middlePivot->transform().position()
                                  : (_from + destinationPivot->transform().position()) / 2 + Vec3{0, height, 0};
    MovableActorBehavior::OnStart(target, duration);
}

void BezierMovementBehavior::_UpdateMove(float ratio, BaseActor& target) {
    target.transform().setPosition(
        quadraticCurve(_from, _middlePosition, destinationPivot->transform().position(), eased(easeType, ratio)));
}

void ForwardMovementBehavior::OnStart(BaseActor& target, float duration) {
    target.UpdateLowerState(LowerBodyState::Moving);
    target._toSpeed =
        distance(target.transform().position(), destinationPivot->transform().position()) / std::max(duration, 0.1f);
    BezierMovementBehavior::OnStart(target, duration);
}

void ForwardMovementBehavior::OnEnd(BaseActor& target) {
    BezierMovementBehavior::OnEnd(target);
    target._toSpeed = 0;
}

void JumpMovementBehavior::OnStart(BaseActor& target, float duration) {
    _isLanding = false;
    Pebblestone::PluginUtil::AttachTransformSetWorldScaleInit(target.object(), *destinationPivot);
    BezierMovementBehavior::OnStart(target, duration);
}

void JumpMovementBehavior::_UpdateMove(float ratio, BaseActor& target) {
    BezierMovementBehavior::_UpdateMove(ratio, target);
    if (followDestinationDirection)
        target.transform().setRotation(
            nlerp(target.transform().rotation(), destinationPivot->transform().rotation(), ratio));
}

void JumpMovementBehavior::_Passed(float passed, float duration, BaseActor& target) {
    const float landing = duration - std::min(0.3f * duration, DefsAnimation::jumpEndAnimationLength);
    if (passed >= landing && !std::exchange(_isLanding, true)) target.ForceEndLoop();
}

// Paths

void SplinePathMovementBehavior::OnStart(BaseActor& target, float duration) {
    _randLoopCount = std::max(worldDice().range(minLoopCount, maxLoopCount), 1);
    MovableActorBehavior::OnStart(target, duration);
}

void SplinePathMovementBehavior::_UpdateMove(float ratio, BaseActor& target) {
    const float share = path->Loop() ? repeat(float(_randLoopCount) * ratio, 1) : ratio;
    BezierSpline::Lead(target.transform(), path->GetPoint(share), 3 * clocks().gameDelta());
}

void PathMovementBehavior::OnStart(BaseActor& target, float) {
    _target = &target;
    _isFinished = false;
    _moveNavPath.stop();
    _moveNavPath = _StartPathMove(false);
}

void PathMovementBehavior::OnEnd(BaseActor&) {
    _moveNavPath.stop();
    _isFinished = true;
}

bool PathMovementBehavior::_StillHunts() const {
    return !_isFinished && _target && !_target->ActionCommands().empty() && _target->CurUpperAction() == targetAction;
}

Routine PathMovementBehavior::_StartPathMove(bool restart) {
    if (restart) co_await engineSeconds(worldDice().range(DefsAnimation::huntingEndAnimationLength, 2.f));
    if (!_StillHunts()) co_return;
    const Vec3 goal = onLand(destinationTransform->transform().position(), _target->transform());
    _target->astarAI->UpdatePathTrackerDestination(
        goal, normalized(goal - _target->transform().position()), false,
        {.moving = {this, &PathMovementBehavior::_UpdateMovement}, .end = {this, &PathMovementBehavior::_EndMove}});
}

void PathMovementBehavior::_UpdateMovement() { _target->_toSpeed = _target->astarAI->CurSpeed(); }

void PathMovementBehavior::_EndMove() {
    _target->_toSpeed = 0;
    if (!_StillHunts()) return;
    _target->SetTrigger(DefsAnimation::trigger_EndInternalLoop);
    _moveNavPath = _StartPathMove(true);
}

// Other land

void TransportingActorBehavior::OnStart(BaseActor& target, float) {
    InteractiveObjectManager::Instance().AddTransportingActor(target);
}

void ArriveNewGroupBehavior::OnEnd(BaseActor& target) {
    InteractiveObjectManager::Instance().ArrivedNavGroupActor(target, destNavGroupId);
}
