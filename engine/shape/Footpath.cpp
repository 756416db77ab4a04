#include "engine/shape/Footpath.h"

#include "engine/shape/Shoreline.h"
#include "engine/shape/Solid.h"

namespace engine {

COMPONENT(Footpath)

void Footpath::lay() {
    if (points.empty()) throw Error("a footpath has at least one point");
    curve_ = curveThrough(points, 8, false);
}

float Footpath::cover(Vec2 point) const {
    float outside = distanceTo(curve_, point, false) - width / 2;
    return smooth(1 - inverseLerp(-soft / 2, soft / 2, outside));
}

std::vector<Vec2> Footpath::edges(float step) const {
    std::vector<Vec2> steps = evenly(curve_, step, false), result;
    for (float reach : {(width - soft) / 2, (width + soft) / 2}) {
        int corners = std::max(int(2 * pi * reach / step), 6);
        auto add = [&](Vec2 middle, float angle) {
            Vec2 point = middle + Vec2{std::cos(angle), std::sin(angle)} * reach;
            if (distanceTo(curve_, point, false) > reach - step * 0.05f) result.push_back(point);
        };
        for (size_t i = 1; i + 1 < steps.size(); i++) {
            Vec2 along = steps[i + 1] - steps[i - 1];
            for (float side : {-pi / 2, pi / 2}) add(steps[i], std::atan2(along.y, along.x) + side);
        }
        for (Vec2 end : {steps.front(), steps.back()})
            for (int i = 0; i < corners; i++) add(end, 2 * pi * float(i) / float(corners));
    }
    return result;
}

/// Land takes its footpaths when it is read.
void Footpath::onRead() { throw Error("there is no land before it"); }

} // namespace engine
