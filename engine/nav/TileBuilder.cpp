/*
 * Turns the triangles around one tile into the bytes of a Detour tile. Recast fills a grid of
 * cells with them, the cuts and the walker's radius are taken from the walkable floors, and the
 * rest becomes regions, outlines, polygons and finer heights, which Detour packs together. Each
 * stage reads what the one before has left, so the order matters. A stage that fails throws an
 * Error through need, and the owning pointers free the Recast objects built so far.
 */
#include "engine/nav/TileBuilder.h"

#include "engine/fields/Error.h"

#include <memory>
#include <recastnavigation/DetourNavMeshBuilder.h>
#include <recastnavigation/Recast.h>

namespace engine {

namespace {

// Who walks here: small round animals. They are wider, but must get over bridges of one unit between the railings.
constexpr float radius = 0.24f, height = 1.7f, climb = 0.35f, steepest = 50;

constexpr float cell = 0.12f, cellHeight = 0.05f;
// Rounded to whole cells: 6 / 0.12 gives 50 for the tile and 0.6 / 0.12 gives 5 for the border.
constexpr int tileCells = int(tileSize / cell + 0.5f), borderCells = int(tileBorder / cell + 0.5f);
constexpr int radiusCells = int(radius / cell + 0.5f);
// The radius takes 2 cells, so 5 >= 2 + 3 holds with nothing to spare. A radius that rounds to 3
// cells needs a wider border.
static_assert(borderCells >= radiusCells + 3, "the edge of a tile would be taken for the edge of the land");

// Makes a deleter of a Recast free function, for these objects must go back through the function
// that belongs to them.
template <class T, void (*release)(T*)> struct Release {
    void operator()(T* thing) const { release(thing); }
};
template <class T, void (*release)(T*)> using Owned = std::unique_ptr<T, Release<T, release>>;

void need(bool done) {
    if (!done) throw Error("a tile of walkable land can't be built");
}

// Sideways the grid follows the tile, and only its height follows the triangles. Tile x = 1
// reaches from 5.4 to 12.6, which is 7.2 units or 60 cells of 0.12. Only the grid is filled in
// here; the later stages take their limits from the constants.
rcConfig configFor(TilePlace place, const std::vector<Vec3>& triangles) {
    Bounds ground;
    for (Vec3 corner : triangles) ground.add(corner);
    Vec3 low{float(place.x) * tileSize - tileBorder, ground.min.y - cellHeight, float(place.z) * tileSize - tileBorder};
    Vec3 high{low.x + tileSize + 2 * tileBorder, ground.max.y + height, low.z + tileSize + 2 * tileBorder};
    rcConfig config{};
    config.cs = cell;
    config.ch = cellHeight;
    config.width = config.height = tileCells + 2 * borderCells;
    rcVcopy(config.bmin, &low.x);
    rcVcopy(config.bmax, &high.x);
    return config;
}

Owned<rcCompactHeightfield, rcFreeCompactHeightfield> findFloors(rcContext& context, const rcConfig& config,
                                                                 const std::vector<Vec3>& triangles) {
    constexpr int headroom = int(height / cellHeight), step = int(climb / cellHeight);
    Owned<rcHeightfield, rcFreeHeightField> solid(rcAllocHeightfield());
    need(
        rcCreateHeightfield(&context, *solid, config.width, config.height, config.bmin, config.bmax, cell, cellHeight));
    int count = int(triangles.size() / 3);
    std::vector<int> corners(triangles.size());
    for (size_t i = 0; i < corners.size(); i++) corners[i] = int(i);
    // All begin as unwalkable. The next call marks those that face up and are less than 50 degrees
    // steep; the others are still rasterized, so that they stand in the way as walls and ceilings.
    std::vector<unsigned char> areas(size_t(count), RC_NULL_AREA);
    rcMarkWalkableTriangles(&context, steepest, &triangles[0].x, int(triangles.size()), corners.data(), count,
                            areas.data());
    need(rcRasterizeTriangles(&context, &triangles[0].x, areas.data(), count, *solid, step));
    // This filter can make spans walkable, such as a low kerb next to a floor. The two after it
    // only take away, so they must come later to judge those spans too.
    rcFilterLowHangingWalkableObstacles(&context, step, *solid);
    rcFilterLedgeSpans(&context, headroom, step, *solid);
    rcFilterWalkableLowHeightSpans(&context, headroom, *solid);
    Owned<rcCompactHeightfield, rcFreeCompactHeightfield> floors(rcAllocCompactHeightfield());
    need(rcBuildCompactHeightfield(&context, headroom, step, *solid, *floors));
    return floors;
}

// The outline is that of the box's middle section seen from above, while the height range comes
// from its bounds in the world. A leaning box therefore cuts the shape of that section over its
// full height.
void cutOut(rcContext& context, const Mat4& box, rcCompactHeightfield& floors) {
    Vec3 corners[4] = {box.point({-0.5f, 0, -0.5f}), box.point({-0.5f, 0, 0.5f}), box.point({0.5f, 0, 0.5f}),
                       box.point({0.5f, 0, -0.5f})};
    Bounds around = unitCube.moved(box);
    // The ground may fall away under what stands on it.
    rcMarkConvexPolyArea(&context, &corners[0].x, 4, around.min.y - climb, around.max.y, RC_NULL_AREA, floors);
}

} // namespace

std::string buildTile(TilePlace place, const std::vector<Vec3>& triangles, const std::vector<Mat4>& cuts) {
    // The stages below take the address of the first corner, so there must be one.
    if (triangles.empty()) return "";
    rcContext context(false);
    rcConfig config = configFor(place, triangles);
    auto floors = findFloors(context, config, triangles);
    for (const Mat4& box : cuts) cutOut(context, box, *floors);
    // After the cuts, so that a walker's middle keeps 2 cells, or 0.24 units, away from them as
    // well as from walls and ledges.
    need(rcErodeWalkableArea(&context, radiusCells, *floors));
    // An island of fewer than 12 cells, about 0.17 square units, is dropped. A longestEdge of 0
    // leaves long edges whole, and 6 corners are the most that Detour accepts.
    constexpr int smallestIsland = 12, roughness = 1, longestEdge = 0, cornersOfPolygon = 6;
    need(rcBuildLayerRegions(&context, *floors, borderCells, smallestIsland));

    Owned<rcContourSet, rcFreeContourSet> outlines(rcAllocContourSet());
    need(rcBuildContours(&context, *floors, roughness, longestEdge, *outlines));
    Owned<rcPolyMesh, rcFreePolyMesh> polygons(rcAllocPolyMesh());
    need(rcBuildPolyMesh(&context, *outlines, cornersOfPolygon, *polygons));
    // Cuts and erosion may leave nothing, and dtCreateNavMeshData would fail without polygons.
    if (polygons->npolys == 0) return "";
    Owned<rcPolyMeshDetail, rcFreePolyMeshDetail> heights(rcAllocPolyMeshDetail());
    // Heights are sampled 0.96 units apart, and the detail may stray 0.2 from them.
    need(rcBuildPolyMeshDetail(&context, *polygons, *floors, cell * 8, cellHeight * 4, *heights));
    // Detour's default filter passes over polygons without a flag, so each gets one.
    std::vector<unsigned short> flags(size_t(polygons->npolys), 1);

    dtNavMeshCreateParams tile{};
    tile.verts = polygons->verts;
    tile.vertCount = polygons->nverts;
    tile.polys = polygons->polys;
    tile.polyAreas = polygons->areas;
    tile.polyFlags = flags.data();
    tile.polyCount = polygons->npolys;
    tile.nvp = polygons->nvp;
    tile.detailMeshes = heights->meshes;
    tile.detailVerts = heights->verts;
    tile.detailVertsCount = heights->nverts;
    tile.detailTris = heights->tris;
    tile.detailTriCount = heights->ntris;
    tile.walkableHeight = height;
    tile.walkableRadius = radius;
    tile.walkableClimb = climb;
    tile.tileX = place.x;
    // Detour's second tile axis is z in the world.
    tile.tileY = place.z;
    // rcBuildContours has already taken the border off these bounds.
    rcVcopy(tile.bmin, polygons->bmin);
    rcVcopy(tile.bmax, polygons->bmax);
    tile.cs = cell;
    tile.ch = cellHeight;
    tile.buildBvTree = true;
    unsigned char* data = nullptr;
    int size = 0;
    need(dtCreateNavMeshData(&tile, &data, &size));
    std::string bytes(reinterpret_cast<char*>(data), size_t(size));
    dtFree(data);
    return bytes;
}

} // namespace engine
