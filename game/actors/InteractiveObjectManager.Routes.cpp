/*
 * Finds ways between groups through their gates, and moves actors by force. A gate is a one-way
 * link from its own group to destNavGroupId, and the route search follows these links outward.
 * ForceRecall puts an actor at a group's gate, while ForceCallback sends it to a group where it
 * has a spot or, for those without one, where points are free.
 */
#include "game/actors/InteractiveObjectManager.h"

#include "game/actors/VIPActor.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/actors/spots/VIPWanderingSpot.h"
#include "game/travelers/TravelerController.h"

Ref<GateSpotController> InteractiveObjectManager::GetGate(int groupIndex) const {
    auto found = std::ranges::find_if(_gateSpots, [&](auto& gate) { return gate->CurNavGroupId() == groupIndex; });
    return found == _gateSpots.end() ? nullptr : *found;
}

std::vector<int> InteractiveObjectManager::_LinkedNavGroupIds(int from) const {
    std::vector<int> linked;
    for (const auto& gate : _gateSpots)
        if (gate->CurNavGroupId() == from) addOnce(linked, gate->destNavGroupId);
    std::ranges::sort(linked);
    return linked;
}

/// It is asked for anew on each piece of land, so the way must be the shortest: any other could lead back again.
Ref<GateSpotController> InteractiveObjectManager::GetNavGroupGateSpot(int from, int to) const {
    struct Reached {
        int group;
        Ref<Gate> firstGate;
    };
    // Searches breadth-first and carries along the gate that led out of the start group, so the
    // answer is the next gate to walk to. With gates from 1 to 2 and from 2 to 3, asking for the
    // way from 1 to 3 gives the gate from 1 to 2. The result is none when there is no way, and
    // also when both groups are the same.
    std::vector<Reached> reached{{from}};
    for (size_t i = 0; i < reached.size(); i++) {
        // Must be a copy, since push_back below may move the vector's elements.
        const auto [group, firstGate] = reached[i];
        if (group == to) return firstGate;
        for (const auto& gate : _gateSpots)
            if (gate->CurNavGroupId() == group &&
                std::ranges::find(reached, gate->destNavGroupId, &Reached::group) == reached.end())
                reached.push_back({gate->destNavGroupId, firstGate ? firstGate : gate});
    }
    return nullptr;
}

// By force

void InteractiveObjectManager::ForceRecall(int actorId, int groupIndex) {
    Ref<BaseActor> actor = GetAllActor(actorId);
    // An actor that the manager does not hold yet is taken from the roster and joins the list of
    // its kind.
    if (auto roster = TravelerController::Instance(); !actor && roster && (actor = roster->GetActor(actorId))) {
        auto vip = actor.as<VIPActor>();
        vip ? _VIPActors.push_back(vip) : _actors.push_back(actor);
    }
    auto gate = GetGate(groupIndex);
    if (!actor || !gate) return;
    actor->Reset();
    actor->ForceLODLevel(-1);
    ArrivedNavGroupActor(*actor, groupIndex);
    actor->PlaceAt(gate->transform());
    gate->ReserveInteraction(*actor);
}

void InteractiveObjectManager::ForceCallback(int actorId) {
    Ref<BaseActor> actor = GetAllActor(actorId);
    if (!actor) return;
    auto spots = GetVipWanderingSpots(actorId);
    if (!actor.as<VIPActor>() || spots.empty()) return _ForceCallbackWanderingPoint(*actor);
    std::erase_if(spots, [](auto& spot) { return spot->CurNavGroupId() == NavGroup::DecoIsland; });
    if (spots.empty()) return;
    const int group = anyOf(spots)->CurNavGroupId();
    actor->Reset();
    ArrivedNavGroupActor(*actor, group);
    actor->Resume(group);
}

/// To where there is the most room.
void InteractiveObjectManager::_ForceCallbackWanderingPoint(BaseActor& targetActor) {
    std::vector<int> groups = targetActor.GetAvailableGroupIds().value_or(std::vector<int>());
    if (groups.empty()) groups = _navGroupActors.ids();
    std::erase_if(groups,
                  [&](int group) { return group == NavGroup::DecoIsland || GetEmptyWanderingPoint(group) <= 2; });
    if (groups.empty()) return;
    // GetReservedRatio gives points per reservation, so the highest is the roomiest: 10 points
    // with 2 taken give 5, which beats 10 with 5 taken, giving 2.
    const int group = *std::ranges::max_element(groups, {}, [&](int other) { return GetReservedRatio(other); });
    targetActor.Reset();
    targetActor.Resume(group);
}
