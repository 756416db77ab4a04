/*
 * Keeps actors strolling between points, with the manager itself as the element they interact
 * with. RequestMovement picks a point, reserves it and pushes a move; after arrival RequestAction
 * either picks the next point or lets the actor idle, and ReleaseActor ends the stroll. A
 * reservation is held twice, in _reservedPoints and on the point, so it should only be changed
 * through ReservedWanderingPoint and ReleaseWanderingPoint. The areas that supply the points are
 * brought up to date when the navigation's version changes.
 */
#include "game/actors/InteractiveObjectManager.h"

#include "engine/nav/Navigation.h"
#include "game/actors/BaseActor.h"
#include "game/actors/wandering/WanderingArea.h"

// The cycle: walk to a point, rest there or not, and again

void InteractiveObjectManager::StartWandering(BaseActor& actor) { _wanderingActors.add(actor.CurNavGroupId(), &actor); }
// Looks the actor up under its current group, so it has to be called before that group changes, or
// the old entry stays behind.
void InteractiveObjectManager::StopWandering(BaseActor& actor) {
    _wanderingActors.remove(actor.CurNavGroupId(), &actor);
}

void InteractiveObjectManager::RequestMovement(BaseActor& actor) {
    if (!_initialized) return;
    StartWandering(actor);
    _PlayWanderingActor(actor);
}

bool InteractiveObjectManager::ReserveInteraction(BaseActor& actor) {
    return actor.ReserveInteraction(ElementRef(this));
}

void InteractiveObjectManager::RequestAction(BaseActor& actor) {
    // The rate is the chance of walking on without a rest: at 0.3 about three draws in ten do, and
    // at 1 all of them.
    const bool walksOn = actor.PrivateData().statData->wardering_moving_rate >= worldDice().range(0.f, 1.f);
    walksOn ? _PlayWanderingActor(actor) : _Idle(actor);
}

void InteractiveObjectManager::ReleaseActor(BaseActor& actor) {
    StopWandering(actor);
    actor.Release();
}

void InteractiveObjectManager::_PlayWanderingActor(BaseActor& actor) {
    Point point = FindWanderingPoint(actor);
    if (!point) {
        // Without a move there is no arrival to reserve the interaction, so it is done here before
        // the idle is pushed.
        ReserveInteraction(actor);
        return _Idle(actor);
    }
    // Has to come before the push. The point may already be reserved by _FindEmptyWanderingPoint,
    // and reserving it again removes moves to it, which would include the new one.
    ReservedWanderingPoint(point, actor);
    actor.PushMoveCommnad({.subject = this,
                           .destPoint = point,
                           .position = point->GetWorldPosition(),
                           .arrivedState = RandLowerBodyState(actor),
                           .isWanderingCommand = true,
                           .stayDirection = true});
}

/// An idle of no seconds would never end.
static int _RandIdleDuration(LowerBodyState state, const CSVData::TravelerPrivateData& data) {
    auto between = [](int least, int most) { return std::max(worldDice().range(least, most), 1); };
    if (state == LowerBodyState::SittingGround) return between(data.sitting_duration_min, data.sitting_duration_max);
    if (state == LowerBodyState::Lying) return between(data.lying_duration_min, data.lying_duration_max);
    return between(data.standing_duration_min, data.standing_duration_max);
}

void InteractiveObjectManager::_Idle(BaseActor& actor) {
    const int seconds = _RandIdleDuration(actor.CurLowerState(), *actor.PrivateData().statData);
    actor.PushActionCommand({UpperBodyAction::Idle, float(seconds), true});
}

LowerBodyState InteractiveObjectManager::RandLowerBodyState(float standing, float sitting, float lying) {
    // The three rates are weights and need not add up to 1. With 2, 1 and 1 the draw runs from 0
    // to 4: up to 2 is standing, up to 3 sitting, and above that lying. If all are zero the draw
    // is 0 and gives standing.
    const float drawn = worldDice().range(0.f, standing + sitting + lying);
    if (drawn <= standing) return LowerBodyState::Standing;
    return drawn <= standing + sitting ? LowerBodyState::SittingGround : LowerBodyState::Lying;
}

LowerBodyState InteractiveObjectManager::RandLowerBodyState(const BaseActor& actor) {
    const auto& stats = *actor.PrivateData().statData;
    return RandLowerBodyState(stats.wandering_standing_rate, stats.wandering_sitting_rate, stats.wandering_lying_rate);
}

// Finding a point

InteractiveObjectManager::Point InteractiveObjectManager::FindWanderingPoint(BaseActor& actor) {
    const int group = actor.CurNavGroupId();
    const Vec3 wanted = pointAround(actor.transform().position(), actor.PrivateData().statData->wandering_range);
    if (Point point = _FindWanderingPoint(group, wanted, false)) return point;
    if (Point point = _FindEmptyWanderingPoint(group, actor)) return point;
    const std::vector<int> linked = _LinkedNavGroupIds(group);
    // Last resort, a group one gate away. An actor without a list of its own may use any linked
    // group; one with a list tries its groups in that order, skipping those not linked, and an
    // empty list allows none.
    for (int other : actor.GetAvailableGroupIds().value_or(linked))
        if (Point point = contains(linked, other) ? _FindWanderingPoint(other, wanted, true) : nullptr) return point;
    return nullptr;
}

InteractiveObjectManager::Point InteractiveObjectManager::_FindWanderingPoint(int groupId, Vec3 randPoint,
                                                                              bool force) const {
    auto areas = GetWanderingAreaList(groupId);
    std::ranges::stable_sort(areas, {}, [&](auto& area) { return distance(area->transform().position(), randPoint); });
    // One draw serves all the areas, which are tried from the nearest centre outward. At a
    // reserved ratio of 0.8, an area that is half over is passed by when the draw is below 0.4.
    // With force no area is skipped for being crowded.
    const float shyness = worldDice().range(0.f, 1.f);
    for (const auto& area : areas) {
        if (!force && area->IsHalfOver() && shyness < area->CurrentReservedRatio() / 2) continue;
        if (Point point = area->GetNearestWanderingPoint(randPoint)) return point;
    }
    return nullptr;
}

InteractiveObjectManager::Point InteractiveObjectManager::_FindEmptyWanderingPoint(int groupId, BaseActor& actor) {
    for (const auto& area : GetWanderingAreaList(groupId))
        if (Point point = area->GetRandPoint()) {
            // Unlike _FindWanderingPoint, this one reserves what it finds, so a caller that does
            // not use the point has to release it.
            ReservedWanderingPoint(point, actor);
            return point;
        }
    return nullptr;
}

InteractiveObjectManager::Point InteractiveObjectManager::PlayWanderingActor(int groupId, BaseActor& actor) {
    ReserveInteraction(actor);
    if (Point point = _FindEmptyWanderingPoint(groupId, actor)) return point;
    for (const NavGroupArea& other : _navGroupAreas) {
        // Besides the group asked for, only groups that are not active are tried, and never
        // DecoIsland.
        if (other.navGroupId == NavGroup::DecoIsland || IsActivated(other.navGroupId)) continue;
        if (Point point = _FindEmptyWanderingPoint(other.navGroupId, actor)) return point;
    }
    return nullptr;
}

// Holding it

/// A move to the point before would later bring it to where another stands by then.
void InteractiveObjectManager::ReservedWanderingPoint(const Point& point, BaseActor& actor) {
    if (Point before = GetReservedWanderingPoint(actor)) actor.RemoveTargetMoveCommand(*before);
    // Releasing must come before the new reservation: if the actor already holds this same point,
    // doing it afterwards would clear what was just set.
    ReleaseWanderingPoint(actor);
    point->SetReserve(&actor);
    _reservedPoints[&actor] = point;
}

void InteractiveObjectManager::ReleaseWanderingPoint(BaseActor& actor) {
    // Taking the entry out and clearing the point go together; an actor that holds nothing is left
    // as it is.
    if (auto held = _reservedPoints.extract(&actor)) held.mapped()->SetReserve(nullptr);
}

InteractiveObjectManager::Point InteractiveObjectManager::GetReservedWanderingPoint(const BaseActor& actor) const {
    auto held = _reservedPoints.find(&actor);
    return held == _reservedPoints.end() ? nullptr : held->second;
}

bool InteractiveObjectManager::IsReservedWanderingPoint(const BaseActor& actor, int groupId) const {
    Point point = GetReservedWanderingPoint(actor);
    return point && point->GroupId() == groupId;
}

// How full a group is

std::pair<int, int> InteractiveObjectManager::_CountPoints(int groupId) const {
    int all = 0, reserved = 0;
    for (const auto& area : GetWanderingAreaList(groupId))
        all += area->WanderingPointCount(), reserved += area->CurrentReservedCount();
    return {all, reserved};
}

bool InteractiveObjectManager::IsHalfOver(int groupId) const {
    auto [all, reserved] = _CountPoints(groupId);
    // A group without areas counts as half over, while one whose areas have no points does not.
    return GetWanderingAreaList(groupId).empty() || (all > 0 && WanderingArea::IsCrowded(all, reserved));
}

int InteractiveObjectManager::GetEmptyWanderingPoint(int groupId) const {
    auto [all, reserved] = _CountPoints(groupId);
    return all - reserved;
}

float InteractiveObjectManager::GetReservedRatio(int groupId) const {
    auto [all, reserved] = _CountPoints(groupId);
    // Points per reservation, so it falls as the group fills: 10 points with 4 reserved give 2.5.
    // With points but no reservation the float division gives infinity, which ranks above every
    // other group.
    return GetWanderingAreaList(groupId).empty() ? 1 : float(all) / float(reserved);
}

// Areas

void InteractiveObjectManager::AddWonderingArea(WanderingArea& added) {
    addOnce(_wanderingAreas, &added);
    addOnce(_staleAreas, &added);
    // The index alone creates the group's entry, so that Resume and the list of group ids know the
    // group before an actor has arrived.
    _navGroupActors[added.groupIndex];
    if (_initialized) _ReconstructCameraArea();
}

void InteractiveObjectManager::RemoveWonderingArea(WanderingArea& removed) {
    std::erase(_wanderingAreas, &removed);
    std::erase(_staleAreas, &removed);
}

std::vector<Ref<WanderingArea>> InteractiveObjectManager::GetWanderingAreaList(int groupId) const {
    std::vector<Ref<WanderingArea>> areas;
    std::ranges::copy_if(_wanderingAreas, std::back_inserter(areas),
                         [&](auto& area) { return area->groupIndex == groupId; });
    return areas;
}

void InteractiveObjectManager::UpdateWanderingAreas() {
    // Goes through a copy, so the loop holds even if the list changes during an update. Clearing
    // the queue and noting the version afterwards keeps _FollowLand from doing the same work
    // again.
    for (const auto& area : std::vector(_wanderingAreas)) area->UpdateArea();
    _staleAreas.clear();
    _landVersion = navigation().version();
}

/// One area a frame, once the land is finished.
void InteractiveObjectManager::_FollowLand() {
    if (!_initialized || navigation().updating()) return;
    // The exchange returns the version seen last time. If it differs from the current one, all
    // areas are queued, and addOnce keeps those still waiting from being queued twice.
    if (std::exchange(_landVersion, navigation().version()) != navigation().version())
        for (const auto& area : _wanderingAreas) addOnce(_staleAreas, area);
    if (_staleAreas.empty()) return;
    // Held by its own reference, because the erase removes the entry it was read from.
    Ref<WanderingArea> area = _staleAreas.front();
    _staleAreas.erase(_staleAreas.begin());
    area->UpdateArea();
}

void InteractiveObjectManager::RemoveOverlapWanderingPointsByPlace(int placeId) {
    // Only areas of places with a lower id lose points, and only within the range of the given
    // place's areas: placing 7 clears points of 3, but not of 9 or of 7 itself.
    for (const auto& newer : _wanderingAreas)
        for (const auto& older : _wanderingAreas)
            if (newer->placeId == placeId && older->placeId < placeId)
                older->RemovePointsForGood(newer->transform().position(), newer->range);
}

void InteractiveObjectManager::RemoveAbutmentWanderingPointsByTarget(Vec3 targetPosition, float targetRadius) {
    for (const auto& area : _wanderingAreas) area->RemovePointsForGood(targetPosition, targetRadius);
}
