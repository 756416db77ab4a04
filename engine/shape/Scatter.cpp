#include "engine/shape/Scatter.h"

namespace engine {

void Scatter::add(Vec2 point, float gap) {
    int x = int(std::floor(point.x / widest_)), y = int(std::floor(point.y / widest_));
    for (int i = x - 1; i <= x + 1; i++)
        for (int k = y - 1; k <= y + 1; k++)
            for (Vec2 other : cells_[{i, k}])
                if (distance(other, point) < gap) return;
    cells_[{x, y}].push_back(point);
    points_.push_back(point);
}

} // namespace engine
