#include "game/actors/InteractiveObjectManager.h"

#include "game/actors/VIPActor.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/actors/spots/VIPWanderingSpot.h"
#include "game/travelers/TravelerController.h"

Ref<GateSpotController> InteractiveObjectManager::GetGate(int groupIndex) const {
    auto found = std::ranges::find_if(_gateSpots, [&](auto& gate) { return gate->CurNavGroupId() == groupIndex; });
    return found == _gateSpots.end() ? nullptr : *found;
}

Ref<GateSpotController> InteractiveObjectManager::_FindGate(int from, int to) const {
    auto found = std::ranges::find_if(
        _gateSpots, [&](auto& gate) { return gate->CurNavGroupId() == from && gate->destNavGroupId == to; });
    return found == _gateSpots.end() ? nullptr : *found;
}

std::vector<int> InteractiveObjectManager::_LinkedNavGroupIds(int from) const {
    std::vector<int> linked;
    for (const auto& gate : _gateSpots)
        if (gate->CurNavGroupId() == from) addOnce(linked, gate->destNavGroupId);
    std::ranges::sort(linked);
    return linked;
}

Ref<GateSpotController> InteractiveObjectManager::GetNavGroupGateSpot(int from, int to) {
    if (auto direct = _FindGate(from, to)) return direct;
    for (const NavGroupPath& known : _navGroupPaths)
        if (known.departureNavGroupId == from && known.destinationNavGroupId == to)
            return _FindGate(from, known.path[1]);
    if (from == to || !_RecursiveFindPath({}, from, to)) return nullptr;
    return _FindGate(from, _navGroupPaths.back().path[1]);
}

/// Depth first, so the route is the first that is found and not the shortest.
bool InteractiveObjectManager::_RecursiveFindPath(std::vector<int> passed, int curNavGroupId, int destination) {
    if (curNavGroupId == destination) {
        _navGroupPaths.push_back({passed.front(), destination, passed});
        return true;
    }
    if (contains(passed, curNavGroupId)) return false;
    passed.push_back(curNavGroupId);
    return std::ranges::any_of(_LinkedNavGroupIds(curNavGroupId),
                               [&](int next) { return _RecursiveFindPath(passed, next, destination); });
}

// By force

void InteractiveObjectManager::ForceRecall(int actorId, int groupIndex) {
    Ref<BaseActor> actor = GetAllActor(actorId);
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
    const int group = *std::ranges::max_element(groups, {}, [&](int other) { return GetReservedRatio(other); });
    targetActor.Reset();
    targetActor.Resume(group);
}
