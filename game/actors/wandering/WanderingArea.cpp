/*
 * Lays out the points of a disc where actors may stop, finds free ones and takes points away.
 * UpdateArea builds a seeded grid, keeps what lies on the largest stretch of connected land and is
 * not taken, and merges that into wanderingPoints by pointId, so points that survive keep their
 * reservation. Points that vanish there or in RemovePointsForGood go through _Drop, which also
 * frees the actors that had reserved them. The area registers with the InteractiveObjectManager
 * while it is enabled.
 */
#include "game/actors/wandering/WanderingArea.h"

#include "engine/math/Bounds.h"
#include "engine/nav/Navigation.h"
#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(WanderingArea)

WanderingPoint::WanderingPoint(const WanderingArea& owner, int id, Vec3 worldPosition)
    : LocalWanderingPoint{owner.placeId, owner.areaId, id, owner.transform().toLocal(worldPosition)}
    , _cachedWorldPoint(worldPosition)
    , _groupId(owner.groupIndex) {}

void WanderingArea::onEnable() {
    std::erase_if(wanderingPoints, [&](const Point& point) { return _IsUnusable(*point); });
    InteractiveObjectManager::Instance().AddWonderingArea(*this);
}

void WanderingArea::onDisable() {
    if (InteractiveObjectManager::CheckInstance()) InteractiveObjectManager::Instance().RemoveWonderingArea(*this);
}

int WanderingArea::CurrentReservedCount() const {
    return int(std::ranges::count_if(wanderingPoints, [](const Point& point) { return bool(point->Reserved()); }));
}

float WanderingArea::CurrentReservedRatio() const {
    // An empty area counts as full, which also avoids a division by zero. With 3 of 12 points
    // reserved the ratio is 0.25.
    return wanderingPoints.empty() ? 1 : float(CurrentReservedCount()) / float(WanderingPointCount());
}

WanderingArea::Point WanderingArea::GetNearestWanderingPoint(Vec3 point) const {
    Point nearest;
    float least = Bounds::far;
    for (const Point& other : wanderingPoints)
        if (float apart = distance(other->GetWorldPosition(), point); apart < least && !other->Reserved())
            nearest = other, least = apart;
    // Null when there are no points or all of them are reserved.
    return nearest;
}

WanderingArea::Point WanderingArea::GetRandPoint() const {
    // The first free one will do, as UpdateArea inserts new points at random places in the list.
    auto free = std::ranges::find_if(wanderingPoints, [](const Point& point) { return !point->Reserved(); });
    return free == wanderingPoints.end() ? nullptr : *free;
}

// Points that go

bool WanderingArea::_IsUnusable(const WanderingPoint& point) const {
    // Without a LocalUserInfo every point counts as usable.
    return LocalUserInfo::CheckInstance() &&
           LocalUserInfo::Instance()->GetLocalTravelUnusableWanderingData(placeId, areaId, point.pointId);
}

void WanderingArea::RemovePointsForGood(Vec3 targetPosition, float targetRadius) {
    // Discs further apart than both radii together share no point: with a range of 5 and a
    // targetRadius of 2, a target 8 away is skipped.
    if (distance(transform().position(), targetPosition) > range + targetRadius) return;
    // An area that isn't laid out yet would have nothing to save, and its points would turn up
    // there later.
    if (wanderingPoints.empty()) UpdateArea();
    _Drop([&](const Point& point) {
        if (distance(point->GetWorldPosition(), targetPosition) >= targetRadius) return false;
        // Saving inside the question works because _Drop asks it once for each point and then goes
        // by its own list.
        LocalUserInfo::Instance()->SaveLocalTravelUnusableWanderingData(*point);
        return true;
    });
}

/// All are gone before anybody looks for another.
void WanderingArea::_Drop(const std::function<bool(const Point&)>& goes) {
    // These shared pointers keep the points alive after they have left wanderingPoints, as their
    // actors are still to be freed.
    std::vector<Point> gone;
    std::ranges::copy_if(wanderingPoints, std::back_inserter(gone), goes);
    std::erase_if(wanderingPoints, [&](const Point& point) { return contains(gone, point); });
    for (const Point& point : gone) {
        Ref<BaseActor> actor = point->Reserved();
        if (!actor) continue;
        actor->RemoveTargetMoveCommand(*point);
        InteractiveObjectManager::Instance().ReleaseWanderingPoint(*actor);
        if (actor->IsWanadering()) actor->Release();
    }
}

// Laying them out

/// The top of a rock can be walked on too, so only the land counts that most of them are on.
std::vector<WanderingArea::Point> WanderingArea::_PointsOnLand() const {
    // The seed depends on the two ids alone, so a pointId means the same grid place at every
    // layout. The saved game relies on this when it looks points up by id. Place 3 and area 7 give
    // 3007.
    Random stray(uint64_t(placeId) * 1000 + uint64_t(areaId));
    const int side = 2 * int(range / leastDistance) + 1;
    std::map<int, std::vector<Point>> islands;
    for (int id = 0; id < side * side; id++) {
        auto along = [&](int line) {
            return leastDistance * (float(line) + stray.range(-randomRatio, randomRatio)) - range;
        };
        // Both strays are drawn before anything is skipped. Otherwise a change of the land would
        // shift the random numbers of all later points.
        const Vec3 local{along(id / side), 0, along(id % side)};
        if (length(local) > range) continue;
        if (auto land = navigation().under(transform().toWorld(local)))
            islands[land->island].push_back(std::make_shared<WanderingPoint>(*this, id, land->point));
    }
    auto largest = std::ranges::max_element(islands, {}, [](auto& island) { return island.second.size(); });
    return largest == islands.end() ? std::vector<Point>() : largest->second;
}

void WanderingArea::UpdateArea() {
    constexpr float room = 1; // that somebody needs who lies down
    auto& world = InteractiveObjectManager::Instance();
    std::vector<Vec3> taken = world.GetSpotPlaces(groupIndex);
    for (const auto& other : world.GetWanderingAreaList(groupIndex))
        if (other != this)
            for (const Point& point : other->wanderingPoints) taken.push_back(point->GetWorldPosition());

    std::vector<Point> found = _PointsOnLand();
    std::erase_if(found, [&](const Point& point) {
        auto isNear = [&](Vec3 place) { return BaseActor::CalcDistance(place, point->GetWorldPosition()) < room; };
        return _IsUnusable(*point) || std::ranges::any_of(taken, isNear);
    });
    // The found points are new objects even where an old one stands, so they are compared by id
    // and not by pointer.
    auto isIn = [](const std::vector<Point>& points, const Point& point) {
        return std::ranges::any_of(points, [&](const Point& other) { return other->pointId == point->pointId; });
    };
    _Drop([&](const Point& point) { return !isIn(found, point); });
    // In any order, as those who are placed at once get the first ones.
    for (const Point& point : found)
        if (!isIn(wanderingPoints, point))
            wanderingPoints.insert(wanderingPoints.begin() + worldDice().below(WanderingPointCount() + 1), point);
}
