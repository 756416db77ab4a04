/*
 * Leads a special guest among its own spots and falls back to wandering between points when no
 * spot qualifies. UpdateData fetches the spots, so it has to run before one can be chosen. The
 * choice filters them by nav group, follows orderType and is remembered for the next choice and
 * for StopWandering.
 */
#include "game/actors/wandering/WanderingSpotMovement.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/spots/VIPWanderingSpot.h"

COMPONENT(WanderingSpotMovement)

void WanderingSpotMovement::UpdateData() {
    _wanderingSpots = InteractiveObjectManager::Instance().GetVipWanderingSpots(_target->actorId);
}

void WanderingSpotMovement::PlayWandering() {
    auto spot = _GetCurrentWanderingSpot(false, _target->CurNavGroupId());
    if (!spot) return WanderingPointMovement::PlayWandering();
    WanderingMovementBase::PlayWandering();
    // A point kept from earlier strolling would stay blocked for others while the guest is at a
    // spot.
    InteractiveObjectManager::Instance().ReleaseWanderingPoint(*_target);
    spot->RequestMovement(*_target);
}

void WanderingSpotMovement::StopWandering() {
    WanderingMovementBase::StopWandering();
    if (_lastWanderingSpot) _lastWanderingSpot->ClearInteraction();
}

void WanderingSpotMovement::Resume(int navGroupId) {
    auto spot = _GetCurrentWanderingSpot(true, navGroupId);
    if (!spot) return WanderingPointMovement::Resume(navGroupId);
    if (const int here = _target->CurNavGroupId(); spot->CurNavGroupId() != here)
        _lastWanderingSpot = spot = *std::ranges::max_element(
            _wanderingSpots, {}, [&](auto& other) { return std::abs(other->CurNavGroupId() - here); });
    InteractiveObjectManager::Instance().ArrivedNavGroupActor(*_target, spot->CurNavGroupId());
    _target->PlaceAt(spot->transform());
    _target->ReserveInteraction(*spot);
    _target->UpdateLowerState(spot->state);
    spot->RequestAction(*_target);
}

/// Nobody wanders to the player's island or away from it.
Ref<VIPWanderingSpot> WanderingSpotMovement::_GetCurrentWanderingSpot(bool resume, int curNavGroupId) {
    // Then only spots of the given group count, otherwise those of every group but DecoIsland.
    const bool stays = resume || curNavGroupId == NavGroup::DecoIsland;
    std::vector<Ref<VIPWanderingSpot>> spots = _wanderingSpots;
    std::erase_if(spots, [&](auto& spot) {
        return !spot ||
               (stays ? spot->CurNavGroupId() != curNavGroupId : spot->CurNavGroupId() == NavGroup::DecoIsland);
    });
    if (spots.empty()) return nullptr;
    // Searched among the spots that are left, so a last one that was filtered out counts as none.
    auto last = std::ranges::find(spots, _lastWanderingSpot);
    // With spots A, B and C, B follows A, and A follows C or no last spot.
    if (orderType == VIPWanderingOrder::Order)
        return _lastWanderingSpot = last == spots.end() || last + 1 == spots.end() ? spots.front() : last[1];
    // A single spot stays in the list and may repeat, as there would be nothing left to choose
    // from.
    if (orderType == VIPWanderingOrder::RandomNoRepeat && spots.size() > 1 && last != spots.end()) spots.erase(last);
    return _lastWanderingSpot = anyOf(spots);
}
