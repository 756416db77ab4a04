/*
 * Sorts accepted points into square cells `widest_` wide, so that a new point is compared only
 * with those in its own cell and the eight around it.
 */
#include "engine/shape/Scatter.h"

namespace engine {

// Through uint32_t a negative y leaves the upper half, which holds x, alone.
static int64_t cellAt(int x, int y) { return int64_t(x) << 32 | uint32_t(y); }

void Scatter::add(Vec2 point, float gap) {
    int x = int(std::floor(point.x / widest_)), y = int(std::floor(point.y / widest_));
    for (int i = x - 1; i <= x + 1; i++)
        for (int k = y - 1; k <= y + 1; k++)
            if (auto cell = cells_.find(cellAt(i, k)); cell != cells_.end())
                for (Vec2 other : cell->second)
                    if (distance(other, point) < gap) return;
    cells_[cellAt(x, y)].push_back(point);
    points_.push_back(point);
}

} // namespace engine
