/*
 * Fills a group's free slots from the actors who wander nearby. A routine looks at the clock every
 * game second and, when the time has come, calls actors and sets the next time from the cooldown
 * and a weight. The weight shrinks while calls find nobody, and _AfterCall must update it before
 * the next time is worked out. A successful call can also set off an animation.
 */
#include "game/actors/spots/DynamicSpotController.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/scenery/effects/AnimatedObject.h"
#include "game/travelers/TravelerController.h"

COMPONENT(DynamicSpotController)

/// One that appears while the player looks on need not wait for the camera to come back.
void DynamicSpotController::onEnable() {
    SpotGroup::onEnable();
    if (InteractiveObjectManager::Instance().IsActivated(navGroupId)) StartScheduledCall();
}

void DynamicSpotController::Init() {
    if (!object().active()) return;
    // The first call after opening comes early: a coolTime of 100 gives 75 to 100 game seconds.
    _nextCallTime = clocks().game() + coolTime * worldDice().range(0.75f, 1.f);
    StartScheduledCall();
}

void DynamicSpotController::Pause() {
    if (!isUnpausable) StopScheduledCall();
}

void DynamicSpotController::StartScheduledCall() {
    // Stopping the old routine first keeps a single loop running. _nextCallTime outlives a pause,
    // so a call that fell due meanwhile is made as soon as the loop starts again.
    StopScheduledCall();
    _scheduledCall = _ScheduledCall();
}

Routine DynamicSpotController::_ScheduledCall() {
    for (;; co_await gameSeconds(1)) {
        if (_nextCallTime >= clocks().game()) continue;
        CallActors();
        _nextCallTime = clocks().game() + coolTime * std::max(_coolTimeWeight, 0.1f);
    }
}

void DynamicSpotController::CallActors() {
    if (_FreeSlots().empty()) return;
    callingActors.clear();
    if (!IsInteractable()) return;
    auto near =
        InteractiveObjectManager::Instance().GetWanderingActorsInRange(*this, transform().position(), interactionRange);
    // Nobody is called past one who may not be.
    auto roster = TravelerController::CheckInstance() ? TravelerController::Instance() : nullptr;
    near.erase(std::ranges::find_if(near,
                                    [&](auto& actor) {
                                        return Expects(*actor) || (roster && roster->IsCanNotCallActor(actor->actorId));
                                    }),
               near.end());
    _Call(near);
    _AfterCall();
}

void DynamicSpotController::_Call(const std::vector<Ref<BaseActor>>& candidates) {
    const Vec3 here = transform().position();
    callingActors.assign(candidates.begin(),
                         candidates.begin() + ptrdiff_t(std::min(candidates.size(), _FreeSlots().size())));
    for (const auto& actor : std::vector(callingActors)) {
        const Vec3 towards = normalized(here - actor->transform().position());
        // The goal lies 4 to 6 units short of the group, on the actor's own side. With the actor
        // at x = 0 and the group at x = 10, it is sent to x between 4 and 6, facing the group.
        actor->PushMoveCommnad({.subject = this,
                                .position = onLand(here - towards * worldDice().range(4.f, 6.f), actor->transform()),
                                .direction = towards});
    }
}

void DynamicSpotController::_AfterCall() {
    // With a coolTime of 100, calls in vain are followed by waits of 50, 25, 12.5 and then 10,
    // where the floor of 0.1 holds. One success restores the full 100.
    _coolTimeWeight = callingActors.empty() ? _coolTimeWeight / 2 : 1;
    if (callingActors.empty() || !callActorAniOn || !targetAnimatedObject) return;
    _sendTrigger.stop();
    _sendTrigger = _DelayedSendTrigger();
}

Routine DynamicSpotController::_DelayedSendTrigger() {
    if (targetDelay > 0) co_await gameSeconds(targetDelay);
    targetAnimatedObject->SetTrigger(targetTrigger);
}
