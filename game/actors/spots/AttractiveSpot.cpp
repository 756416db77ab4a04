/*
 * Runs a loop that draws wandering actors from the target lands towards this spot. Each round asks
 * the manager for candidates, remembers them in callingActors and sends them to a point near the
 * spot. The spot holds none of them: whoever asks for a place is released.
 */
#include "game/actors/spots/AttractiveSpot.h"

#include "engine/nav/Navigation.h"
#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"

COMPONENT(AttractiveSpot)

void AttractiveSpot::StartScheduledCall() {
    StopScheduledCall();
    _scheduledCall = _ScheduledCall(cooltime);
}

Routine AttractiveSpot::_ScheduledCall(float coolTime) {
    co_await gameSeconds(10);
    co_await until([] { return !navigation().updating(); });
    while (true) {
        CallActors();
        // A cooltime of 60 gives pauses of 45 to 75 game seconds.
        co_await gameSeconds(coolTime * worldDice().range(0.75f, 1.25f));
    }
}

void AttractiveSpot::CallActors() {
    auto& world = InteractiveObjectManager::Instance();
    if (targetNavGroupIds.empty() || world.IsHalfOver(navGroupId)) return;
    const auto called = std::exchange(callingActors, {});
    // One empty point is left over: with 3 empty and a maximum of 3, upper is min(2, 4) = 2, and
    // with 1 empty nobody is called.
    const int upper = std::min(world.GetEmptyWanderingPoint(navGroupId) - 1, maxCallingActorCount + 1);
    if (upper < 1) return;
    int count = worldDice().range(minCallingActorCount, upper);
    for (int group : targetNavGroupIds) {
        // Land that is not joined to this yet can't be left.
        if (group != navGroupId && !world.GetNavGroupGateSpot(group, navGroupId)) continue;
        // With several lands each is asked for a random share of what is still to be found, as
        // count falls with every actor taken.
        const int asked = targetNavGroupIds.size() > 1 ? worldDice().range(0, count + 1) : count;
        for (const auto& actor : world.GetAttractedWanderingActors(*this, group, asked, called)) {
            callingActors.push_back(actor);
            count--;
        }
    }
    for (const auto& actor : callingActors) {
        if (actor->IsPausing()) actor->Resume();
        actor->ResetMoveCommand();
        actor->PushMoveCommnad({.subject = this,
                                .position = onLand(pointAround(transform().position(), 1), transform()),
                                .stayDirection = true});
    }
}

bool AttractiveSpot::ReserveInteraction(BaseActor& actor) {
    actor.Release();
    return false;
}
