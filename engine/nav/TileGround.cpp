#include "engine/nav/TileGround.h"

namespace engine {

static constexpr int squares = 16; // to each side of a tile

static int squareAt(float x) { return int(std::floor(x * (squares / tileSize))); }
static size_t indexOf(int x, int z) {
    auto within = [](int square) { return size_t((square % squares + squares) % squares); };
    return within(z) * squares + within(x);
}

void TileGround::add(const Vec3* corners, size_t count) {
    corners_.insert(corners_.end(), corners, corners + count);
    over_.clear();
}

/// Triangles of the tile's border share squares with those on the other side. That costs little and spares telling
/// them apart.
void TileGround::sort() const {
    over_.resize(squares * squares);
    for (size_t i = 0; i < corners_.size(); i += 3) {
        Bounds around;
        for (size_t k = 0; k < 3; k++) around.add(corners_[i + k]);
        int firstX = squareAt(around.min.x), lastX = std::min(squareAt(around.max.x), firstX + squares - 1);
        int firstZ = squareAt(around.min.z), lastZ = std::min(squareAt(around.max.z), firstZ + squares - 1);
        for (int z = firstZ; z <= lastZ; z++)
            for (int x = firstX; x <= lastX; x++) over_[indexOf(x, z)].push_back(uint32_t(i));
    }
}

std::optional<float> TileGround::above(Vec3 point, float reach) const {
    if (over_.empty()) sort();
    std::optional<float> nearest;
    for (uint32_t i : over_[indexOf(squareAt(point.x), squareAt(point.z))]) {
        const Vec3* corner = &corners_[i];
        auto outside = [&](Vec3 a, Vec3 b) { // also true for all that faces down
            return (b.z - a.z) * (point.x - a.x) - (b.x - a.x) * (point.z - a.z) < 0;
        };
        if (outside(corner[0], corner[1]) || outside(corner[1], corner[2]) || outside(corner[2], corner[0])) continue;
        Vec3 up = cross(corner[1] - corner[0], corner[2] - corner[0]);
        float above = dot(corner[0] - point, up) / up.y;
        if (std::fabs(above) < std::fabs(nearest.value_or(reach))) nearest = above;
    }
    return nearest;
}

} // namespace engine
