/*
 * Runs the group as a queue, with the destinations at the front and the remaining slots behind
 * them in the order of spots. Each release that frees a slot, forced or not, ends in
 * _ArrangeActors, which moves the others forward.
 */
#include "game/actors/spots/TravelSpot.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"

COMPONENT(TravelSpot)

void TravelSpot::CallActors() {
    if (_FreeSlots().empty()) return;
    _Call(InteractiveObjectManager::Instance().GetWanderingActorsInRange(*this, transform().position(),
                                                                         interactionRange));
}

void TravelSpot::ReleaseActor(BaseActor& actor) {
    Ref<ActionSpot> slot = _SlotOf(actor);
    if (!slot) return;
    // Whoever is done in a waiting slot while every destination is held keeps its slot and plays
    // the slot's action again.
    const bool mustWait = !contains(destinations, slot) &&
                          std::ranges::all_of(destinations, [&](auto& front) { return bool(HolderOf(*front)); });
    if (mustWait) return slot->RequestAction(actor);
    SpotGroup::ReleaseActor(actor);
    _ArrangeActors();
}

void TravelSpot::ForceReleaseActor(BaseActor& actor) {
    if (!Expects(actor)) return;
    SpotGroup::ForceReleaseActor(actor);
    _ArrangeActors();
}

std::vector<Ref<ActionSpot>> TravelSpot::_WaitingSlots() const {
    std::vector<Ref<ActionSpot>> waiting = spots;
    std::erase_if(waiting, [&](auto& slot) { return contains(destinations, slot); });
    return waiting;
}

void TravelSpot::_ArrangeActors() {
    std::vector<Ref<ActionSpot>> line = destinations, waiting = _WaitingSlots();
    line.insert(line.end(), waiting.begin(), waiting.end());
    auto free = line.begin();
    for (auto from = line.begin() + ptrdiff_t(destinations.size()); from != line.end(); ++from) {
        Ref<BaseActor> actor = HolderOf(**from);
        // The search resumes where it last stopped, as the slots before that are held. With D free
        // and A and B in W1 and W2, A goes to D, which frees W1, and B then finds W1.
        free = std::find_if(free, from, [&](auto& slot) { return !HolderOf(*slot); });
        if (!actor || free == from) continue;
        (*from)->ClearInteraction();
        actor->DropMoveTo(*this); // it may not have reached its place yet
        _Admit(**free, *actor);
    }
}
