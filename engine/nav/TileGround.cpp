/*
 * Tells how far the ground lies above or below a point without trying all triangles of a tile.
 * sort lays a grid of 16 by 16 squares over the tile and lists in over_ which triangles touch each
 * square, with first_ marking where each list begins. above reads only the list of the point's
 * square. An empty first_ means unsorted: add empties it, and the next call of above sorts again.
 */
#include "engine/nav/TileGround.h"

#include <numeric>

namespace engine {

static constexpr int squares = 16; // to each side of a tile

static int squareAt(float x) { return int(std::floor(x * (squares / tileSize))); }
static size_t indexOf(int x, int z) {
    // The second remainder brings negative squares into the grid: -1 becomes 15.
    auto within = [](int square) { return size_t((square % squares + squares) % squares); };
    return within(z) * squares + within(x);
}

void TileGround::add(const Vec3* corners, size_t count) {
    corners_.insert(corners_.end(), corners, corners + count);
    first_.clear();
}

/// Triangles of the tile's border share squares with those on the other side. That costs little and spares telling
/// them apart.
void TileGround::sort() const {
    auto eachSquare = [&](size_t triangle, auto visit) {
        Bounds around;
        for (size_t k = 0; k < 3; k++) around.add(corners_[triangle + k]);
        // A triangle wider than the tile would wrap round and be listed twice in a square, so it
        // gets 16 squares at most.
        int firstX = squareAt(around.min.x), lastX = std::min(squareAt(around.max.x), firstX + squares - 1);
        int firstZ = squareAt(around.min.z), lastZ = std::min(squareAt(around.max.z), firstZ + squares - 1);
        for (int z = firstZ; z <= lastZ; z++)
            for (int x = firstX; x <= lastX; x++) visit(indexOf(x, z));
    };
    first_.assign(squares * squares + 1, 0);
    for (size_t i = 0; i < corners_.size(); i += 3) eachSquare(i, [&](size_t square) { first_[square]++; });
    // Each entry now holds the end of its list, and filling from the back moves it to the
    // beginning. Counts 2, 0, 1 become 2, 2, 3 and finally 0, 2, 2.
    std::partial_sum(first_.begin(), first_.end(), first_.begin());
    over_ = std::vector<uint32_t>(first_.back());
    for (size_t i = corners_.size(); i > 0; i -= 3)
        eachSquare(i - 3, [&](size_t square) { over_[--first_[square]] = uint32_t(i - 3); });
}

std::optional<float> TileGround::above(Vec3 point, float reach) const {
    if (first_.empty()) sort();
    const size_t square = indexOf(squareAt(point.x), squareAt(point.z));
    std::optional<float> nearest;
    for (uint32_t at = first_[square]; at < first_[square + 1]; at++) {
        const Vec3* corner = &corners_[over_[at]];
        auto outside = [&](Vec3 a, Vec3 b) { // also true for all that faces down
            return (b.z - a.z) * (point.x - a.x) - (b.x - a.x) * (point.z - a.z) < 0;
        };
        if (outside(corner[0], corner[1]) || outside(corner[1], corner[2]) || outside(corner[2], corner[0])) continue;
        Vec3 up = cross(corner[1] - corner[0], corner[2] - corner[0]);
        float above = dot(corner[0] - point, up) / up.y;
        // The size decides, not the sign: 0.2 below wins over 0.5 above. Ground at exactly `reach`
        // does not count.
        if (std::fabs(above) < std::fabs(nearest.value_or(reach))) nearest = above;
    }
    return nearest;
}

} // namespace engine
