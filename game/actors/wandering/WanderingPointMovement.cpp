/*
 * Lets an actor wander between points. PlayWandering requests a movement, while Resume sets the
 * actor down at a point and gives it an idle action, as if it had been wandering before.
 */
#include "game/actors/wandering/WanderingPointMovement.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/wandering/WanderingPoint.h"

COMPONENT(WanderingPointMovement)

void WanderingPointMovement::PlayWandering() {
    WanderingMovementBase::PlayWandering();
    InteractiveObjectManager::Instance().RequestMovement(*_target);
}

void WanderingPointMovement::Resume(int navGroupId) {
    auto& world = InteractiveObjectManager::Instance();
    auto point = world.PlayWanderingActor(navGroupId, *_target);
    if (!point) return;
    world.ArrivedNavGroupActor(*_target, point->GroupId());
    world.StartWandering(*_target);
    _target->transform().setPose(point->GetWorldPosition(), headingOf(pointAround({}, 1)));
    _target->ForceUpdateLowerState(InteractiveObjectManager::RandLowerBodyState(*_target));
    // Read after the lower state was set, as the idle time depends on it: 1 to 10 seconds when
    // standing, otherwise 5 to 8.
    const bool stands = _target->CurLowerState() == LowerBodyState::Standing;
    const float seconds = stands ? worldDice().range(1.f, 10.f) : worldDice().range(5.f, 8.f);
    _target->PushActionCommand({UpperBodyAction::Idle, seconds, stands});
}
