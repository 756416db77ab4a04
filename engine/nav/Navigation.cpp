/*
 * Turns ground triangles and cuts into mesh tiles and answers questions about ways on them. Ground
 * is sorted into ground_ by tile, and a change puts the place on the changed_ list once; frame
 * then rebuilds one tile from it, or finish rebuilds all of them on all cores. Answers come from
 * the mesh, and their points are then put on the ground kept in ground_. Each place in changed_
 * must have an entry in ground_, since finish looks it up with at, which throws. Finders wait in
 * asking_, and frame answers a few per call.
 */
#include "engine/nav/Navigation.h"

#include "engine/app/AllCores.h"
#include "engine/nav/PathFinder.h"
#include "engine/nav/WalkableGround.h"
#include "engine/object/Guard.h"
#include "engine/render/Renderer.h"

#include <algorithm>

namespace engine {

Navigation& navigation() {
    static Navigation& navigation = *new Navigation; // outlives every other static
    return navigation;
}

// Floor, not a cast, as a cast would put x = -0.1 into tile 0 together with 0.1.
static TilePlace tileAt(float x, float z) { return {int(std::floor(x / tileSize)), int(std::floor(z / tileSize))}; }

/// Calls visit(TilePlace) for all tiles whose mesh depends on what lies in the box.
template <class Visit> static void eachTile(const Bounds& box, Visit visit) {
    TilePlace first = tileAt(box.min.x - tileBorder, box.min.z - tileBorder);
    TilePlace last = tileAt(box.max.x + tileBorder, box.max.z + tileBorder);
    for (int z = first.z; z <= last.z; z++)
        for (int x = first.x; x <= last.x; x++) visit(TilePlace{x, z});
}

/// Seen from above.
static bool overlap(const Bounds& a, const Bounds& b) {
    return a.min.x <= b.max.x && a.max.x >= b.min.x && a.min.z <= b.max.z && a.max.z >= b.min.z;
}

static Bounds boundsOf(TilePlace place) {
    // Height stays 0, since overlap compares only x and z.
    Vec3 low = Vec3{float(place.x), 0, float(place.z)} * tileSize;
    return {low, low + Vec3{tileSize, 0, tileSize}};
}

// Ground

void Navigation::refresh() {
    refresh({{-Bounds::far, -Bounds::far, -Bounds::far}, {Bounds::far, Bounds::far, Bounds::far}});
}

void Navigation::refresh(const Bounds& bounds) {
    for (auto& [place, ground] : ground_) {
        if (!overlap(boundsOf(place), bounds)) continue;
        // The emptied entry stays in ground_, so the rebuild still finds it when no ground comes
        // back.
        ground.clear();
        change(place);
    }
    // Tiles touching the bounds stick out by up to tileSize and draw on tileBorder beyond that, so
    // ground that far off has to be added again.
    constexpr float reach = tileSize + tileBorder; // of the tiles that touch the bounds
    Bounds around{bounds.min - Vec3{reach, 0, reach}, bounds.max + Vec3{reach, 0, reach}};
    for (const Ref<WalkableGround>& marked : marked_)
        if (overlap(marked->bounds(), around)) addGround(marked->triangles(), bounds);
}

void Navigation::addGround(const std::vector<Vec3>& triangles, const Bounds& bounds) {
    constexpr float finest = 0.16f; // most triangles are smaller, and round off what has larger ones too
    const float waterLevel = renderer().surroundings.waterLevel;
    for (size_t i = 0; i < triangles.size(); i += 3) {
        auto [left, right] = std::minmax({triangles[i].x, triangles[i + 1].x, triangles[i + 2].x});
        auto [low, high] = std::minmax({triangles[i].y, triangles[i + 1].y, triangles[i + 2].y});
        auto [front, back] = std::minmax({triangles[i].z, triangles[i + 1].z, triangles[i + 2].z});
        const Bounds around{{left, low, front}, {right, high, back}};
        // Only triangles wholly under water go; one that crosses the shore stays.
        if (high < waterLevel) continue; // nobody walks on the seabed
        if (dot(around.size(), around.size()) < finest * finest) continue;
        eachTile(around, [&](TilePlace place) {
            // Tiles outside the bounds were not emptied and would get the triangle a second time.
            if (!overlap(boundsOf(place), bounds)) return;
            ground_[place].add(&triangles[i], 3);
            change(place);
        });
    }
}

void Navigation::clear() {
    for (auto& [place, ground] : ground_) mesh_.set(place, "");
    ground_.clear();
    // This list goes too, as its places no longer have ground; the cuts stay for ground added
    // later.
    changed_.clear();
}

// Cuts

void Navigation::setCut(uint32_t id, const Mat4& box) {
    // Marks the tiles under the old box, which the new one may not touch.
    removeCut(id);
    cuts_[id] = box;
    changeUnder(box);
}

void Navigation::removeCut(uint32_t id) {
    auto cut = cuts_.find(id);
    if (cut == cuts_.end()) return;
    changeUnder(cut->second);
    cuts_.erase(cut);
}

void Navigation::changeUnder(const Mat4& box) {
    eachTile(unitCube.moved(box), [&](TilePlace place) {
        // Without ground there is nothing to cut, and no entry for finish to find.
        if (ground_.contains(place)) change(place);
    });
}

// Tiles

void Navigation::change(TilePlace place) {
    // Searched from the back, where a place that the previous triangle added is found at once.
    if (std::find(changed_.rbegin(), changed_.rend(), place) == changed_.rend()) changed_.push_back(place);
}

void Navigation::buildNext() {
    TilePlace place = changed_.front();
    // Taken off before the build, so a tile that throws is not tried again each frame.
    changed_.erase(changed_.begin());
    version_++;
    TileGround& ground = ground_[place];
    ground.settle();
    mesh_.set(place, buildTile(place, ground.corners(), allCuts()));
}

std::vector<Mat4> Navigation::allCuts() const {
    std::vector<Mat4> cuts;
    for (auto& [id, box] : cuts_) cuts.push_back(box);
    return cuts;
}

void Navigation::finish() {
    const std::vector<TilePlace> places = std::exchange(changed_, {});
    const std::vector<Mat4> cuts = allCuts();
    std::vector<std::string> tiles(places.size());
    onAllCores(places.size(), [&](size_t i) {
        // Places are distinct, so no two cores share a TileGround; at also never inserts, which
        // would upset other cores reading the map.
        TileGround& ground = ground_.at(places[i]);
        ground.settle();
        tiles[i] = buildTile(places[i], ground.corners(), cuts);
    });
    // The mesh is shared, so tiles go in one after another here.
    for (size_t i = 0; i < places.size(); i++) mesh_.set(places[i], tiles[i]);
    version_ += int(places.size());
}

void Navigation::frame() {
    try {
        if (updating()) buildNext();
    } catch (const std::exception& fault) {
        reportFault("change of the walkable land", fault);
    }
    if (!asking_.empty()) answerRequests();
}

// Questions

/// Puts a point of the mesh, whose heights are rounded, on the ground that is seen there.
Vec3 Navigation::onGround(Vec3 point) const {
    constexpr float reach = 1; // less than what lies above a walker's head
    auto tile = ground_.find(tileAt(point.x, point.z));
    if (tile == ground_.end()) return point;
    return point + Vec3{0, tile->second.above(point, reach).value_or(0), 0};
}

std::optional<Navigation::Nearest> Navigation::nearest(Vec3 place) const {
    auto spot = mesh_.nearest(place);
    if (!spot) return std::nullopt;
    Vec3 point = onGround(spot->point);
    return Nearest{point, distance(point, place)};
}

std::optional<Navigation::Nearest> Navigation::nearest(Vec3 place, Vec3 from) const {
    auto start = mesh_.nearest(from);
    if (!start) return std::nullopt;
    Vec3 point = onGround(mesh_.nearest(place, start->island)->point);
    return Nearest{point, distance(point, place)};
}

std::optional<NavMesh::Spot> Navigation::under(Vec3 place) const {
    auto spot = mesh_.over(place);
    if (spot) spot->point = onGround(spot->point);
    return spot;
}

// Paths

/// Leaves out points that lie on the line between others.
static std::vector<Vec3> straightened(const std::vector<Vec3>& way) {
    constexpr float tolerance = 0.04f;
    auto offLine = [](Vec3 a, Vec3 b, Vec3 point) {
        Vec3 along = b - a;
        float t = dot(along, along) > 0 ? dot(point - a, along) / dot(along, along) : 0;
        return distance(point, lerp(a, b, t)) > tolerance;
    };
    std::vector<Vec3> kept{way.front()};
    for (size_t last = 0, next = 2; next < way.size(); next++) {
        // With four points on a line and a fifth round the corner, next = 4 fails, the fourth
        // point is kept and becomes the new start.
        if (std::none_of(&way[last + 1], &way[next], [&](Vec3 point) { return offLine(way[last], way[next], point); }))
            continue;
        last = next - 1;
        kept.push_back(way[last]);
    }
    // Here last is at most way.size() - 2, so the end is never added twice.
    if (way.size() > 1) kept.push_back(way.back());
    return kept;
}

Path Navigation::findPath(Vec3 from, Vec3 to) const {
    auto start = mesh_.nearest(from), goal = mesh_.nearest(to);
    if (!start || !goal) return {.error = true};
    if (start->island != goal->island) {
        // A roof or the top of a wall is an island of its own; ground that lies a little further off will do.
        constexpr float further = 3;
        // With a roof 0.5 away, ground of the start's island is taken when it is less than 3.5
        // away.
        auto isNear = [](const auto& other, const auto& spot, Vec3 wanted) {
            return other && distance(other->point, wanted) < distance(spot->point, wanted) + further;
        };
        // The goal gives way first; the start moves only when that fails.
        if (auto otherGoal = mesh_.nearest(to, start->island); isNear(otherGoal, goal, to))
            goal = otherGoal;
        else if (auto otherStart = mesh_.nearest(from, goal->island); isNear(otherStart, start, from))
            start = otherStart;
        else
            return {.error = true};
    }
    std::vector<Vec3> way = mesh_.way(*start, *goal);
    for (Vec3& point : way) point = onGround(point);
    return {.points = straightened(way)};
}

void Navigation::answerRequests() {
    constexpr size_t perFrame = 8;
    // The rest keep their order and wait for the next frame.
    size_t count = std::min(asking_.size(), perFrame);
    std::vector<Ref<PathFinder>> finders(asking_.begin(), asking_.begin() + ptrdiff_t(count));
    asking_.erase(asking_.begin(), asking_.begin() + ptrdiff_t(count)); // who is told may ask again
    for (const Ref<PathFinder>& finder : finders) {
        if (!finder) continue;
        finder->queued_ = false;
        // A finder that no longer waits costs no path search.
        if (finder->waiting_) finder->answer(findPath(finder->from_, finder->to_));
    }
}

} // namespace engine
