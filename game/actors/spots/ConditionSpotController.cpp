/*
 * Replaces the group's choice of slots on each call, so that spots holds just the one that suits
 * the nearest candidate. The calling itself and the cooldown are those of the dynamic group, which
 * then finds one slot at most to fill.
 */
#include "game/actors/spots/ConditionSpotController.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"

COMPONENT(ConditionSpotController)

void ConditionSpotController::UpdateChild() {
    for (const TargetSpot& kept : spotConditionDic) kept.spot->SetParent(*this);
}

Ref<ActionSpot> ConditionSpotController::_SpotFor(int travelerId) const {
    auto kept = std::ranges::find(spotConditionDic, travelerId, &TargetSpot::travelerId);
    return kept == spotConditionDic.end() ? nullptr : kept->spot;
}

void ConditionSpotController::CallActors() {
    if (!IsInteractable() ||
        std::ranges::all_of(spotConditionDic, [&](auto& kept) { return bool(HolderOf(*kept.spot)); }))
        return;
    auto near = InteractiveObjectManager::Instance().GetWanderingAllActorsInRange(*this, transform().position(),
                                                                                  interactionRange);
    // If the first candidate already has a place here, nobody is called this time.
    if (!near.empty() && Expects(*near.front())) near.clear();
    if (!near.empty()) {
        const bool isLeftOut = exceptVIP && near.front()->InteractionObejctType() == InteractionType::VIPActor;
        spots = {_SpotFor(near.front()->actorId)};
        // With entries for 7 and 0, traveler 7 gets its own spot and traveler 9 the one for 0. A
        // left-out VIP can only get a spot of its own.
        if (!spots.front() && !isLeftOut) spots = {_SpotFor(0)};
        std::erase(spots, nullptr);
    }
    if (spots.empty()) return;
    _Call(near);
    _AfterCall();
}
