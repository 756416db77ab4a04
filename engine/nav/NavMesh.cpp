/*
 * Keeps walkable land as a Detour mesh of tiles and answers where the nearest land is, what lies
 * above or below a point and how to get from spot to spot. Tiles come in through set, which also
 * drops the island numbers; the first polygon asked about after that has all connected parts
 * numbered again by flood fill. Searches pass each candidate polygon through isLand, so parts too
 * small to count are skipped. The polygon in a Spot holds only until its tile is replaced.
 */
#include "engine/nav/NavMesh.h"

#include "engine/fields/Error.h"

#include <cstring>
#include <functional>
#include <recastnavigation/DetourNavMesh.h>
#include <recastnavigation/DetourNavMeshQuery.h>

namespace engine {

namespace {

// Tile and polygon indexes take 12 and 10 bits of a reference; the rest is the salt by which
// Detour tells a replaced tile's old references from new ones.
constexpr int maxTiles = 1 << 12, maxPolygonsOfTile = 1 << 10; // together they must leave 10 bits of 32
constexpr int maxWay = 1024;
constexpr int noLand = -1; ///< in place of an island's number

const dtQueryFilter everywhere;

/// Straight up or down is the nearer way: on a slope, land beside a place is often closer than the land under it.
constexpr float heightWeight = 0.25f;

/// Looks at polygons for the one nearest to a point.
class NearestSearch final : public dtPolyQuery {
public:
    using Accepts = std::function<bool(dtPolyRef)>;
    NearestSearch(const dtNavMeshQuery& query, Vec3 from, Accepts accepts)
        : query_(query)
        , from_(from)
        , accepts_(std::move(accepts)) {}

    // Detour hands over polygons in batches, so the best one so far is kept across calls, and
    // across several queries with the same search.
    void process(const dtMeshTile*, dtPoly**, dtPolyRef* polygons, int count) override {
        for (int i = 0; i < count; i++) {
            if (!accepts_(polygons[i])) continue;
            Vec3 point;
            query_.closestPointOnPoly(polygons[i], &from_.x, &point.x, nullptr);
            Vec3 offset = point - from_;
            float away = length(Vec3{offset.x, offset.y * heightWeight, offset.z});
            if (away >= distance) continue;
            distance = away;
            spot.point = point;
            spot.polygon = polygons[i];
        }
    }

    NavMesh::Spot spot;
    float distance = Bounds::far;

private:
    const dtNavMeshQuery& query_;
    Vec3 from_;
    Accepts accepts_;
};

} // namespace

NavMesh::NavMesh()
    : mesh_(dtAllocNavMesh(), dtFreeNavMesh)
    , query_(dtAllocNavMeshQuery(), dtFreeNavMeshQuery) {
    dtNavMeshParams grid{{0, 0, 0}, tileSize, tileSize, maxTiles, maxPolygonsOfTile};
    mesh_->init(&grid);
    query_->init(mesh_.get(), 4096);
}

NavMesh::~NavMesh() = default;

void NavMesh::set(TilePlace place, std::string_view tile) {
    islands_.clear();
    // addTile fails where a tile already stands, so the old one goes first.
    mesh_->removeTile(mesh_->getTileRefAt(place.x, place.z, 0), nullptr, nullptr);
    if (tile.empty()) return;
    auto* data = static_cast<unsigned char*>(dtAlloc(tile.size(), DT_ALLOC_PERM));
    std::memcpy(data, tile.data(), tile.size());
    // On success the mesh owns the copy and frees it with the tile; only on failure is it still
    // ours to free.
    if (dtStatusSucceed(mesh_->addTile(data, int(tile.size()), DT_TILE_FREE_DATA, 0, nullptr))) return;
    dtFree(data);
    throw Error("a tile of walkable land can't be read");
}

/// Seen from above.
static float areaOf(const dtMeshTile& tile, const dtPoly& polygon) {
    auto corner = [&](int i) { return Vec2{tile.verts[polygon.verts[i] * 3], tile.verts[polygon.verts[i] * 3 + 2]}; };
    float area = 0;
    // A fan of triangles from corner 0, which covers the polygon exactly because Detour's polygons
    // are convex.
    for (int i = 2; i < polygon.vertCount; i++) {
        Vec2 a = corner(i - 1) - corner(0), b = corner(i) - corner(0);
        area += std::fabs(a.x * b.y - a.y * b.x) / 2;
    }
    return area;
}

/// Fills each connected part of the mesh with a number of its own. The tops of rocks, seats and sheds are no land:
/// whoever went there could not leave again.
void NavMesh::findIslands() const {
    constexpr float leastLand = 8;
    const dtNavMesh& mesh = *mesh_;
    islands_.resize(size_t(mesh.getMaxTiles()));
    // Empty tile slots have no header and keep an empty row, which the loops below pass over.
    for (int i = 0; i < mesh.getMaxTiles(); i++)
        if (const dtMeshHeader* header = mesh.getTile(i)->header)
            islands_[size_t(i)].assign(size_t(header->polyCount), 0);
    auto islandAt = [&](dtPolyRef polygon) -> int& {
        return islands_[mesh.decodePolyIdTile(polygon)][mesh.decodePolyIdPoly(polygon)];
    };
    int count = 0;
    std::vector<dtPolyRef> reached;
    auto reach = [&](dtPolyRef polygon) {
        // Numbered when first reached, so each polygon enters the list once and the walk ends even
        // where links run in circles.
        if (int& island = islandAt(polygon); island == 0) {
            island = count;
            reached.push_back(polygon);
        }
    };
    for (int i = 0; i < mesh.getMaxTiles(); i++) {
        for (size_t p = 0; p < islands_[size_t(i)].size(); p++) {
            if (islands_[size_t(i)][p]) continue;
            count++;
            float area = 0;
            reached.clear();
            reach(mesh.getPolyRefBase(mesh.getTile(i)) | dtPolyRef(p));
            // The list grows inside the loop, hence an index: iterators would not survive.
            for (size_t next = 0; next < reached.size(); next++) {
                const dtMeshTile* tile;
                const dtPoly* polygon;
                mesh.getTileAndPolyByRefUnsafe(reached[next], &tile, &polygon);
                area += areaOf(*tile, *polygon);
                for (unsigned link = polygon->firstLink; link != DT_NULL_LINK; link = tile->links[link].next)
                    if (tile->links[link].ref) reach(tile->links[link].ref);
            }
            // noLand is -1, not 0, so the outer loop doesn't start from these polygons again.
            if (area < leastLand)
                for (dtPolyRef polygon : reached) islandAt(polygon) = noLand;
        }
    }
}

int NavMesh::islandOf(uint32_t polygon) const {
    if (islands_.empty()) findIslands();
    return islands_[mesh_->decodePolyIdTile(polygon)][mesh_->decodePolyIdPoly(polygon)];
}

bool NavMesh::isLand(uint32_t polygon, std::optional<int> island) const {
    const int found = islandOf(polygon);
    return island ? found == *island : found != noLand;
}

std::optional<NavMesh::Spot> NavMesh::over(Vec3 point) const {
    NearestSearch search(*query_, point, [&](dtPolyRef polygon) { return isLand(polygon, {}); });
    constexpr float aside = 0.05f, away = 20;
    Vec3 box{aside, away, aside};
    query_->queryPolygons(&point.x, &box.x, &everywhere, &search);
    // queryPolygons goes by bounding boxes, so the polygon found may still lie beside the point.
    if (!search.spot.polygon || distance(search.spot.point.xz(), point.xz()) > aside) return std::nullopt;
    search.spot.island = islandOf(search.spot.polygon);
    return search.spot;
}

std::optional<NavMesh::Spot> NavMesh::nearest(Vec3 point, std::optional<int> island) const {
    NearestSearch search(*query_, point, [&](dtPolyRef polygon) { return isLand(polygon, island); });
    // What lies within the box is nearest for sure only when it is no further away than the box's sides.
    constexpr float widest = 2000;
    for (float reach = 1; search.distance > reach && reach < widest; reach *= 4) {
        // Height counts a quarter, so the box is four times as tall: at reach 1 it takes in land 4
        // units above, which counts as 1 away.
        Vec3 box{reach, reach / heightWeight, reach};
        query_->queryPolygons(&point.x, &box.x, &everywhere, &search);
    }
    if (!search.spot.polygon) return std::nullopt;
    search.spot.island = islandOf(search.spot.polygon);
    return search.spot;
}

std::vector<Vec3> NavMesh::way(const Spot& from, const Spot& to) const {
    dtPolyRef passed[maxWay], entered[maxWay];
    Vec3 corners[maxWay];
    int count = 0;
    query_->findPath(from.polygon, to.polygon, &from.point.x, &to.point.x, &everywhere, passed, &count, maxWay);
    // All crossings add a corner at each polygon edge, so every stretch lies in one polygon and
    // its height can be read from that one.
    query_->findStraightPath(&from.point.x, &to.point.x, passed, count, &corners[0].x, nullptr, entered, &count, maxWay,
                             DT_STRAIGHTPATH_ALL_CROSSINGS);
    constexpr float step = 0.5f;
    std::vector<Vec3> way;
    for (int i = 0; i + 1 < count; i++) {
        // 1.2 units make int(2.4) + 1 = 3 pieces of 0.4.
        int pieces = int(distance(corners[i], corners[i + 1]) / step) + 1;
        for (int k = 0; k < pieces; k++) {
            Vec3 point = lerp(corners[i], corners[i + 1], float(k) / float(pieces));
            query_->getPolyHeight(entered[i], &point.x, &point.y);
            way.push_back(point);
        }
    }
    // Each stretch leaves out its end, which the next one begins with; the last end is added here,
    // so the way is never empty.
    way.push_back(to.point);
    return way;
}

} // namespace engine
