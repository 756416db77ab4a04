#pragma once

#include "engine/nav/TileBuilder.h"

#include <memory>
#include <optional>
#include <string_view>

class dtNavMesh;
class dtNavMeshQuery;

namespace engine {

/// The tiles of all land joined to one mesh of polygons, and searches on it. Its heights are only near the ground's.
class NavMesh {
public:
    NavMesh();
    ~NavMesh();

    /// Replaces the tile at that place; an empty one takes it away. Throws when the bytes are no tile.
    void set(TilePlace place, std::string_view tile);

    struct Spot {
        Vec3 point;
        uint32_t polygon = 0;
        int island = 0; ///< whoever stands on the same one can be reached
    };
    /// None when there is no land, or none of that island.
    std::optional<Spot> nearest(Vec3 point, std::optional<int> island = {}) const;
    /// The land straight above or below a point.
    std::optional<Spot> over(Vec3 point) const;

    /// The shortest way between two spots of one island, with a point at least every half unit.
    std::vector<Vec3> way(const Spot& from, const Spot& to) const;

private:
    void findIslands() const;
    int islandOf(uint32_t polygon) const;
    bool isLand(uint32_t polygon, std::optional<int> island) const;

    std::unique_ptr<dtNavMesh, void (*)(dtNavMesh*)> mesh_;
    std::unique_ptr<dtNavMeshQuery, void (*)(dtNavMeshQuery*)> query_;
    mutable std::vector<std::vector<int>> islands_; ///< by tile and polygon; empty after a change
};

} // namespace engine
