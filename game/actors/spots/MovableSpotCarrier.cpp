/*
 * Moves its object back and forth along an arc between two places for as long as the component is
 * enabled. One coroutine, _Fly, sets the position on each frame of a crossing and then hands over
 * to _UpdateCarrierAction at the end it has reached. That routine first sends on those who arrived
 * and then boards waiting actors one by one, and the next crossing starts only when it has
 * finished.
 */
#include "game/actors/spots/MovableSpotCarrier.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/spots/GateSpotController.h"

COMPONENT(MovableSpotCarrier)

void MovableSpotCarrier::_Place(float ratio) {
    const Vec3 from = departure->transform().position(), to = destination->transform().position();
    transform().setPosition(quadraticCurve(from, (from + to) / 2 + Vec3{0, middleHeight, 0}, to, smooth(ratio)));
}

Routine MovableSpotCarrier::_Fly() {
    _Place(0);
    co_await gameSeconds(10);
    for (bool isOutward = true;; isOutward = !isOutward) {
        for (float time = 0; time < flightDuration;) {
            co_await nextFrame();
            // The clamp makes a late last frame land exactly on the end: with a duration of 10, a
            // time of 10.02 still gives 1. On the way back a share of 0.25 is placed at 0.75 of
            // the same arc.
            const float share = clamp01((time += clocks().gameDelta()) / flightDuration);
            _Place(isOutward ? share : 1 - share);
            if (!gearTransform) continue;
            Transform& gear = gearTransform->transform();
            gear.setLocalRotation(gear.localRotation() * Quat::euler(isOutward ? gearSpeed : -gearSpeed, 0, 0));
        }
        co_await _UpdateCarrierAction(isOutward);
    }
}

/// False, too, for one that has gone or has been taken elsewhere.
bool MovableSpotCarrier::_IsBoarding(const Ref<BaseActor>& actor) const {
    // An actor below the carrier's object in the hierarchy is already aboard, so the wait ends
    // there too.
    if (!actor || !actor->object().active() || actor->object().isBelow(object())) return false;
    return contains(takeInDepature, actor->InteractedSpot()) || contains(takeInDestination, actor->InteractedSpot());
}

Routine MovableSpotCarrier::_UpdateCarrierAction(bool isAtDestination) {
    for (const auto& seat : isAtDestination ? takeOffDestination : takeOffDepature) {
        if (seat->IsInteractable()) continue;
        seat->RecvSpotEvent(SpotEventType::NextAction);
        co_await gameSeconds(0.3f);
    }
    co_await gameSeconds(1);

    const Spots& takeIn = isAtDestination ? takeInDestination : takeInDepature;
    const int here = isAtDestination ? destinationNavGroupId : departureNavGroupId;
    const int there = isAtDestination ? departureNavGroupId : destinationNavGroupId;
    auto gate = InteractiveObjectManager::Instance().GetNavGroupGateSpot(here, there);
    // The index picks both the seat and the place at the gate, so the take-in spots must be in the
    // gate's order. Without a gate nobody boards, but the stop still lasts its time.
    for (size_t i = 0; gate && i < takeIn.size(); i++) {
        Ref<BaseActor> actor = takeIn[i]->IsInteractable() ? gate->GetWaitingActor(i) : nullptr;
        if (!actor) continue;
        actor->ResetActionCommand();
        actor->DropMoveTo(*gate);
        actor->ReserveInteraction(*takeIn[i]);
        takeIn[i]->RequestMovement(*actor);
        while (_IsBoarding(actor)) co_await gameSeconds(0.1f);
    }
    co_await gameSeconds(0.5f + stopTime);
}
