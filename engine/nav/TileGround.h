#pragma once

#include "engine/nav/TileBuilder.h"

#include <optional>

namespace engine {

/// The ground in and around a tile.
class TileGround {
public:
    /// Three for each triangle, in the world.
    const std::vector<Vec3>& corners() const { return corners_; }
    void add(const Vec3* corners, size_t count);
    /// Gives back the room that was kept for more.
    void settle() { corners_.shrink_to_fit(); }
    void clear() { *this = {}; }

    /// How far the nearest ground lies above a point of the tile, or below it. None further away than `reach`.
    std::optional<float> above(Vec3 point, float reach) const;

private:
    void sort() const;

    std::vector<Vec3> corners_;
    /// Where the triangles over each small square of the tile begin, one square after another, and where each square
    /// begins in there; sorted when they are first asked for.
    mutable std::vector<uint32_t> over_, first_;
};

} // namespace engine
