/*
 * Keeps a table of which actor holds which slot, and moves actors in and out of it. An actor that
 * reports through ReserveInteraction gets the first free slot by _Admit and is sent there, while
 * Resume seats actors in place without a walk. Movement and action requests are then forwarded to
 * the slot that the table names, so an actor must be entered before either is made. Releasing
 * removes the entry first and then deals with the actor.
 */
#include "game/actors/spots/SpotGroup.h"

#include "game/actors/BaseActor.h"

void SpotGroup::onFieldsSet() {
    if (spots.empty()) spots = _SpotsBelow();
}

void SpotGroup::UpdateChild() {
    for (const auto& spot : spots) spot->SetParent(*this);
}

void SpotGroup::UpdateNavGroupIdRecursive(int groupId) {
    navGroupId = groupId;
    UpdateChild();
}

// Who has which slot

Ref<BaseActor> SpotGroup::HolderOf(const ActionSpot& slot) const {
    auto held = std::ranges::find_if(_interactingSpots, [&](const Held& one) { return one.slot == &slot; });
    return held == _interactingSpots.end() ? nullptr : held->actor;
}

Ref<ActionSpot> SpotGroup::_SlotOf(const BaseActor& actor) const {
    auto held = std::ranges::find_if(_interactingSpots, [&](const Held& one) { return one.actor == &actor; });
    return held == _interactingSpots.end() ? nullptr : held->slot;
}

bool SpotGroup::Expects(const BaseActor& actor) const { return bool(_SlotOf(actor)); }

std::vector<Ref<ActionSpot>> SpotGroup::_FreeSlots() const {
    std::vector<Ref<ActionSpot>> free = spots;
    // A slot that is null, inactive or held is not offered; the rest keep the order of spots.
    std::erase_if(free, [&](auto& slot) { return !slot || !slot->object().active() || HolderOf(*slot); });
    return free;
}

void SpotGroup::_Enter(ActionSpot& slot, BaseActor& actor) {
    // Dropping entries that match either side keeps the table one to one. An actor that moves to
    // another slot thereby gives up its old one.
    std::erase_if(_interactingSpots, [&](const Held& one) { return one.slot == &slot || one.actor == &actor; });
    _interactingSpots.push_back({&slot, &actor});
}

bool SpotGroup::_Free(const BaseActor& actor) {
    return std::erase_if(_interactingSpots, [&](const Held& one) { return one.actor == &actor; });
}

// Taking actors

bool SpotGroup::ReserveInteraction(BaseActor& actor) {
    if (object().active() && Expects(actor)) return true;
    auto free = _FreeSlots();
    // With no slot left the actor is let go at once and does not queue here.
    free.empty() ? actor.Release() : _Admit(*free.front(), actor);
    return false;
}

void SpotGroup::_Admit(ActionSpot& slot, BaseActor& actor) {
    std::erase(callingActors, &actor);
    actor.ReserveInteraction(*this);
    // Must come before RequestMovement, which looks the slot up in the table and uses it without a
    // check.
    _Enter(slot, actor);
    RequestMovement(actor);
}

void SpotGroup::RequestMovement(BaseActor& actor) {
    actor.ResetActionCommand();
    _SlotOf(actor)->RequestMovement(*this, actor);
}

void SpotGroup::RequestAction(BaseActor& actor) { _SlotOf(actor)->RequestAction(actor); }

void SpotGroup::Resume(std::vector<Ref<BaseActor>>& actors) {
    for (const auto& slot : _FreeSlots()) {
        auto next = std::ranges::find_if(actors, [](auto& actor) {
            return actor->InteractionObejctType() == InteractionType::Actor && actor->IsInteractable();
        });
        if (next == actors.end()) return;
        // Refers to the actor and not to the list entry, since the erase makes the iterator
        // invalid. Actors that get no slot stay in the caller's list.
        BaseActor& actor = **next;
        actors.erase(next);
        _ResumeSpot(*slot, actor);
    }
}

void SpotGroup::_ResumeSpot(ActionSpot& spot, BaseActor& actor) {
    actor.Reset();
    actor.ResetMoveCommand();
    _Enter(spot, actor);
    actor.ReserveInteraction(*this);
    actor.PlaceAt(spot.transform());
    actor.UpdateLowerState(spot.state);
    RequestAction(actor);
}

// Letting them go

void SpotGroup::ReleaseActor(BaseActor& actor) {
    // Only an actor that still has a slot is released, so a second call for the same one does
    // nothing.
    if (_Free(actor)) Release(actor);
}

/// Its wait counts for the whole group.
void SpotGroup::Release(BaseActor& actor) {
    actor.RemoveTargetMoveCommand(*this);
    actor.SetLastInteracted(*this);
    actor.Release();
}

void SpotGroup::ForceReleaseActor(BaseActor& actor) {
    // Clears the same ties as Release but does not call the actor's own Release, which leaves its
    // next step to the caller.
    if (!_Free(actor)) return;
    actor.RemoveTargetMoveCommand(*this);
    actor.SetLastInteracted(*this);
}

bool SpotGroup::_IsComing(const BaseActor& actor) {
    return std::ranges::any_of(actor.MoveCommands(), [&](auto& move) { return move.subject == this; });
}

void SpotGroup::ReleaseAll() {
    // Both lists are emptied before their actors are touched, so calls that come back into the
    // group during the loops find them already cleared.
    for (const auto& actor : std::exchange(callingActors, {}))
        if (actor) actor->CallOffMovesTo(*this);
    for (const Held& held : std::exchange(_interactingSpots, {})) {
        if (!held.actor) continue;
        // An actor may be in a spot nested below its slot, so this climbs through the action spots
        // to whatever holds the outermost one.
        Ref<BaseSpot> at = held.actor->InteractedSpot();
        while (at.as<ActionSpot>()) at = at.as<ActionSpot>()->Parent();
        if (at != this && !_IsComing(*held.actor)) continue; // a special guest that has not come yet
        held.actor->Reset();
        held.actor->SetLastInteracted(*this);
        held.actor->Release();
    }
}
