/*
 * Keeps lists of actors, spots, gates and whatever else can be met, mostly by nav group id, and
 * answers searches over them. PostInitialized places the actors added so far and then sets
 * _initialized; from then on an actor that is added with a group id rejoins that group.
 * ArrivedNavGroupActor puts actors into a group: it moves them between the lists, sets their id,
 * and wakes or rests them. Removal looks a member up by its present id, so an id changed elsewhere
 * would leave it behind in an old list. Reset empties the actor and spot lists, after which actors
 * must be added and PostInitialized run again.
 */
#include "game/actors/InteractiveObjectManager.h"

#include "engine/nav/Navigation.h"
#include "game/actors/VIPActor.h"
#include "game/actors/parts/AttachObject.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/actors/spots/VIPSpotController.h"
#include "game/actors/spots/VIPWanderingSpot.h"
#include "game/actors/wandering/WanderingArea.h"
#include "game/framework/Util.h"

COMPONENT(InteractiveObjectManager)

bool InteractiveObjectManager::IsAlive() {
    // The order matters: Instance() is touched once CheckInstance() has said that there is one.
    return CheckInstance() && Instance().object().active() && !Instance()._isQuitting;
}

void InteractiveObjectManager::onStart() {
    // The seed is one of 0 to 999: a device time of 12.5 gives 12500, and that leaves 500.
    worldDice().reseed(uint64_t(clocks().device() * 1000) % 1000);
    for (const EmotionData& emotion : emotions) AttachObject::Prepare(emotion.prefab, 10, 5);
}

void InteractiveObjectManager::onFrame() {
    _FollowLand();
    _MakeRoom();
}

Ref<AttachObject> InteractiveObjectManager::GetEmotionObject(EmotionType type) const {
    // The first entry of a type wins. A type without an entry gives null, so callers have to test
    // for it.
    auto found = std::ranges::find(emotions, type, &EmotionData::type);
    return found == emotions.end() ? nullptr : AttachObject::Take(found->prefab);
}

// Building the world

void InteractiveObjectManager::PostInitialized() {
    navigation().finish();
    UpdateWanderingAreas();
    _ReconstructCameraArea();
    std::map<int, int> capacities;
    for (const auto& area : _wanderingAreas)
        capacities[area->groupIndex] += area->groupIndex == NavGroup::DecoIsland ? 0 : area->WanderingPointCount();

    Actors fixed;
    for (int group : _fixedGroupActor.ids()) std::ranges::copy(_fixedGroupActor.of(group), std::back_inserter(fixed));
    Actors free = _actors;
    // Actors with a fixed group must not be spread as well, or they would first arrive somewhere
    // else.
    std::erase_if(free, [&](auto& actor) { return contains(fixed, actor); });
    _SpreadActors(free, capacities);
    for (int group : _fixedGroupActor.ids())
        for (const auto& actor : _fixedGroupActor.copyOf(group))
            if (actor->object().shown()) ArrivedNavGroupActor(*actor, group);
    for (const auto& vip : std::vector(_VIPActors))
        if (!contains(fixed, vip)) _PlaceVIPActor(*vip);

    // Until here _Rejoin does nothing, so actors added earlier are placed by the steps above and
    // not by their old id.
    _initialized = true;
    std::vector<int> groups;
    for (auto [group, capacity] : capacities) groups.push_back(group);
    // Whatever the camera has woken while the world was being built begins anew.
    _currentActivatedGroups.clear();
    _suffleGroupTimes.clear();
    UpdateActivateNavGroup(groups);
    StartCheckActorLOD(0);
}

/// Group after group is filled to the share of its points that all would fill of all.
void InteractiveObjectManager::_SpreadActors(Actors actors, const std::map<int, int>& capacities) {
    int total = 0;
    for (auto [group, capacity] : capacities) total += capacity;
    // Without this the share would be divided by zero, and with no groups at all there would be no
    // first one to begin with.
    if (total == 0) return;
    Pebblestone::Util::Shuffle(actors);
    const float share = float(actors.size()) / float(total);
    auto group = capacities.begin();
    for (const auto& actor : actors) {
        // With 10 actors for 40 points the share is 0.25. A group of 8 points takes a third actor,
        // as 2 of 8 is not above the share, and is full at 3 of 8. It also counts as full with
        // fewer than two points left, which keeps a capacity of 0 from reaching the division.
        const int count = int(_navGroupActors.of(group->first).size()), capacity = group->second;
        const bool isFull = capacity - count < 2 || share < clamp01(float(count) / float(capacity));
        // Past the last group, or at DecoIsland, it starts over from the first. The group moved on
        // to is not tested for this actor, so everybody gets a place even when all groups are
        // full.
        if (isFull && (++group == capacities.end() || group->first == NavGroup::DecoIsland)) group = capacities.begin();
        ArrivedNavGroupActor(*actor, group->first);
    }
}

// Tries the start spot, then the first wandering spot, then a random group open to the guest. If
// none of these exists, the guest stays in the group it has.
void InteractiveObjectManager::_PlaceVIPActor(VIPActor& actor) {
    if (auto start = _startSpots.find(actor.actorId); start != _startSpots.end() && start->second)
        return ArrivedNavGroupActor(actor, start->second->CurNavGroupId());
    if (auto spots = GetVipWanderingSpots(actor.actorId); !spots.empty())
        return ArrivedNavGroupActor(actor, spots.front()->CurNavGroupId());
    std::vector<int> groups = actor.GetAvailableGroupIds().value_or(std::vector<int>());
    // A group without an entry in _navGroupAreas is dropped. Reset empties that list, so it has to
    // be filled again before guests are placed.
    std::erase_if(groups, [&](int group) {
        return group == NavGroup::DecoIsland || !std::ranges::count(_navGroupAreas, group, &NavGroupArea::navGroupId);
    });
    if (!groups.empty()) ArrivedNavGroupActor(actor, anyOf(groups));
}

void InteractiveObjectManager::Reset() {
    // Comes first, so that an actor added again during the teardown is not put back into a group
    // by _Rejoin.
    _initialized = false;
    // Gates and spots let go before the actors are reset. The loops walk over copies, as a release
    // may change the lists.
    for (const auto& gate : std::vector(_gateSpots))
        if (gate) gate->ReleaseAll();
    for (int group : _navGroupSpots.ids())
        for (const auto& spot : _navGroupSpots.copyOf(group)) spot->ReleaseAll();
    Actors all = _actors;
    all.insert(all.end(), _VIPActors.begin(), _VIPActors.end());
    // Twice, as one who is reset releases whom it was going to meet.
    for (const auto& actor : all) actor->Reset();
    for (const auto& actor : all) {
        actor->Reset();
        // An unplaced actor is left alone by _Rejoin, and a newbie guest with this id is sent to
        // the arrival group again by AddVIPActor.
        actor->SetCurrentNavGroupId(NavGroup::Unplaced);
    }
    // The map is emptied before the points are freed, so nothing called from SetReserve can change
    // it during the walk.
    for (auto& [actor, point] : std::exchange(_reservedPoints, {})) point->SetReserve(nullptr);

    // _startSpots and _wanderingAreas are not emptied here: they stay until they are removed one
    // by one.
    _actors.clear(), _VIPActors.clear(), _transportingActors.clear();
    _navGroupActors.clear(), _wanderingActors.clear(), _fixedGroupActor.clear();
    _interactiveObjects.clear(), _navGroupSpots.clear(), _wanderingSpots.clear(), _gateSpots.clear();
    _navGroupAreas.clear(), _currentActivatedGroups.clear(), _suffleGroupTimes.clear();
    StopCheckActorLOD();
}

// Actors

void InteractiveObjectManager::AddActor(BaseActor& actor) {
    addOnce(_actors, &actor);
    _Rejoin(actor);
}

void InteractiveObjectManager::AddVIPActor(VIPActor& actor) {
    addOnce(_VIPActors, &actor);
    // _Rejoin then finds the newbie already listed in its group, and ArrivedNavGroupActor returns
    // early.
    if (actor.IsNewbie() && actor.CurNavGroupId() == NavGroup::Unplaced) ArrivedNavGroupActor(actor, NavGroup::Arrival);
    _Rejoin(actor);
}

/// Whoever comes back from hiding or from a scene rests and wakes with its group again.
void InteractiveObjectManager::_Rejoin(BaseActor& actor) {
    // Travelers are left out, since arriving would end their journey at the group that they came
    // from.
    if (_initialized && actor.CurNavGroupId() != NavGroup::Unplaced && !IsTransportingActor(actor))
        ArrivedNavGroupActor(actor, actor.CurNavGroupId());
}

void InteractiveObjectManager::RemoveActor(BaseActor& actor) {
    std::erase(_actors, &actor);
    _Forget(actor);
}

void InteractiveObjectManager::RemoveVIPActor(VIPActor& actor) {
    std::erase(_VIPActors, &actor);
    _Forget(actor);
}

// The id of the actor stays as it is. The removals need it to find the right lists, and _Rejoin
// needs it to bring the actor back later. A fixed group is kept as well, until RemoveFiexedActor
// is called.
void InteractiveObjectManager::_Forget(BaseActor& actor) {
    _navGroupActors.remove(actor.CurNavGroupId(), &actor);
    std::erase(_transportingActors, &actor);
    StopWandering(actor);
    ReleaseWanderingPoint(actor);
    RemoveInteractiveBoundingObject(actor);
}

void InteractiveObjectManager::AddFixedActor(int groupIndex, BaseActor& actor) {
    _fixedGroupActor.add(groupIndex, &actor);
}
void InteractiveObjectManager::RemoveFiexedActor(int groupIndex, BaseActor& actor) {
    _fixedGroupActor.remove(groupIndex, &actor);
}

void InteractiveObjectManager::AddTransportingActor(BaseActor& actor) {
    if (!IsTransportingActor(actor)) {
        actor.ForceLODLevel(0);
        _transportingActors.push_back(&actor);
    }
    // The actor leaves the list of its group but keeps the id, and stays under that id in
    // _wanderingActors if it was there. Arrival moves that entry along.
    _navGroupActors.remove(actor.CurNavGroupId(), &actor);
}

bool InteractiveObjectManager::IsTransportingActor(const BaseActor& actor) const {
    return contains(_transportingActors, &actor);
}

void InteractiveObjectManager::EndTransit(BaseActor& actor) {
    // The id is still that of the group left behind. As the actor is no longer in that group's
    // list, the arrival isn't cut short as a repeated one.
    if (IsTransportingActor(actor)) ArrivedNavGroupActor(actor, actor.CurNavGroupId());
}

void InteractiveObjectManager::ArrivedNavGroupActor(BaseActor& actor, int to) {
    const int from = actor.CurNavGroupId();
    std::erase(_transportingActors, &actor);
    // The same id alone is not enough to stop here: whoever comes back after _Forget has the id
    // but is not in the list, and must go on.
    if (to == from && contains(_navGroupActors.of(to), &actor)) return;
    _navGroupActors.remove(from, &actor);
    _navGroupActors.add(to, &actor);
    _interactiveObjects.remove(from, &actor);
    if (actor.CanBeMet()) _interactiveObjects.add(to, &actor);
    // Only an actor that was listed as wandering in the old group is listed so in the new one.
    if (_wanderingActors.remove(from, &actor)) _wanderingActors.add(to, &actor);
    // The id changes after the lists are done and before Resume. A guest's Resume takes it out of
    // the things to meet by its present id; with the old id it would stay listed in the new group
    // during its cooldown.
    actor.SetCurrentNavGroupId(to);
    IsActivated(to) ? actor.Resume() : actor.Pause();
}

// Spots

void InteractiveObjectManager::AddSpot(BaseSpot& spot) { _navGroupSpots.add(spot.CurNavGroupId(), &spot); }
void InteractiveObjectManager::RemoveSpot(BaseSpot& spot) { _navGroupSpots.remove(spot.CurNavGroupId(), &spot); }
// The first spot for an actor id is kept; another one for the same id changes nothing.
void InteractiveObjectManager::AddSpot(StartSpot& spot) { _startSpots.try_emplace(spot.targetActorId, &spot); }
void InteractiveObjectManager::RemoveSpot(StartSpot& spot) { _startSpots.erase(spot.targetActorId); }
void InteractiveObjectManager::AddGate(Gate& spot) { addOnce(_gateSpots, &spot); }
void InteractiveObjectManager::RemoveGate(Gate& spot) { std::erase(_gateSpots, &spot); }

void InteractiveObjectManager::AddVIPWanderingSpot(int actorId, VIPWanderingSpot& spot) {
    _wanderingSpots.add(actorId, &spot);
    // The list is changed first, so that GetVipWanderingSpots is already up to date when the guest
    // is told. The guest is looked up by the target id of the spot, not by the key of the list.
    if (auto vip = GetVIPActor(spot.targetVipID)) vip->UpdateWanderingSpot();
}

void InteractiveObjectManager::RemoveVIPWanderingSpot(int actorId, VIPWanderingSpot& spot) {
    _wanderingSpots.remove(actorId, &spot);
    if (auto vip = GetVIPActor(spot.targetVipID)) vip->UpdateWanderingSpot();
}

void InteractiveObjectManager::CallOffMovesTo(const BaseSpot& spot) {
    for (const auto& actor : Actors(_actors))
        if (actor) actor->CallOffMovesTo(spot);
}

void InteractiveObjectManager::AddInteractiveBoundingObject(InteractiveObject& obj) {
    _interactiveObjects.add(obj.CurNavGroupId(), &obj);
}

void InteractiveObjectManager::RemoveInteractiveBoundingObject(InteractiveObject& obj) {
    _interactiveObjects.remove(obj.CurNavGroupId(), &obj);
}

// Searches

static bool isOrdinary(const Ref<BaseActor>& actor) { return actor->InteractionObejctType() == InteractionType::Actor; }

// Takes the first match in the order of the list, not the nearest.
Ref<InteractiveObject> InteractiveObjectManager::CheckIntersection(BaseActor& checkor) const {
    const Vec3 place = checkor.transform().position();
    const float reach = checkor.IntractionRange();
    for (const auto& other : _interactiveObjects.of(checkor.CurNavGroupId())) {
        if (!other || other == &checkor || !other->IsInteractable()) continue;
        const float range = other->IntractionRange();
        // Both ranges add up: with 1 and 2 they meet up to 3 apart. Something with a range of 0 is
        // never met, however far the other one reaches.
        if (range > 0 && distance(other->transform().position(), place) <= range + reach &&
            checkor.CheckinteractionInterval(*other))
            return other;
    }
    return nullptr;
}

InteractiveObjectManager::Actors InteractiveObjectManager::GetAttractedWanderingActors(InteractiveObject& interacting,
                                                                                       int targetNavGroupId, int count,
                                                                                       const Actors& called) const {
    // A group in view offers those registered as wandering, any other group all of its members.
    // Both must pass the same tests, and `called` keeps someone already chosen from being chosen
    // twice. Fewer than `count` may be found.
    Actors found;
    for (const auto& actor :
         (IsActivated(targetNavGroupId) ? _wanderingActors : _navGroupActors).copyOf(targetNavGroupId))
        if (int(found.size()) < count && actor->IsWanadering() && isOrdinary(actor) && !contains(called, actor) &&
            !IsTransportingActor(*actor) && actor->CheckinteractionInterval(interacting))
            found.push_back(actor);
    return found;
}

InteractiveObjectManager::Actors InteractiveObjectManager::GetWanderingAllActorsInRange(InteractiveObject& interacting,
                                                                                        Vec3 checkPos,
                                                                                        float range) const {
    auto apart = [&](const Ref<BaseActor>& actor) { return distance(actor->transform().position(), checkPos); };
    // The group decides before the distance: somebody close by but in another group is not found.
    Actors found = _wanderingActors.copyOf(interacting.CurNavGroupId());
    std::erase_if(found, [&](auto& actor) {
        return !actor->IsWanadering() || apart(actor) > range || !actor->CheckinteractionInterval(interacting);
    });
    // Actors at equal distance keep the order in which they were listed.
    std::ranges::stable_sort(found, {}, apart);
    return found;
}

InteractiveObjectManager::Actors InteractiveObjectManager::GetWanderingActorsInRange(InteractiveObject& interacting,
                                                                                     Vec3 checkPos, float range) const {
    Actors found = GetWanderingAllActorsInRange(interacting, checkPos, range);
    // Erasing keeps the order, so the nearest is still first.
    std::erase_if(found, std::not_fn(isOrdinary));
    return found;
}

Ref<VIPActor> InteractiveObjectManager::GetVIPActor(int id) const {
    auto found = std::ranges::find_if(_VIPActors, [&](auto& actor) { return actor && actor->actorId == id; });
    return found == _VIPActors.end() ? nullptr : *found;
}

Ref<BaseActor> InteractiveObjectManager::GetAllActor(int id) const {
    // Guests are searched first, so a guest wins if an ordinary actor has the same id.
    if (auto vip = GetVIPActor(id)) return vip;
    auto found = std::ranges::find_if(_actors, [&](auto& actor) { return actor && actor->actorId == id; });
    return found == _actors.end() ? nullptr : *found;
}

std::vector<Ref<VIPWanderingSpot>> InteractiveObjectManager::GetVipWanderingSpots(int actorId) const {
    return _wanderingSpots.copyOf(actorId);
}

std::vector<Vec3> InteractiveObjectManager::GetSpotPlaces(int groupId) const {
    std::vector<Ref<BaseSpot>> tops = _navGroupSpots.copyOf(groupId);
    // These lists are not kept by group, so they are added whole, and the loop below picks out the
    // right group and skips those that have ended.
    tops.insert(tops.end(), _gateSpots.begin(), _gateSpots.end());
    for (auto& [id, start] : _startSpots) tops.push_back(start);
    for (int id : _wanderingSpots.ids()) std::ranges::copy(_wanderingSpots.of(id), std::back_inserter(tops));
    std::vector<Vec3> places;
    for (const auto& top : tops)
        if (top && top->CurNavGroupId() == groupId)
            for (const auto& spot : top->object().findAll<ActionSpot>()) places.push_back(spot->transform().position());
    return places;
}
