/*
 * Turns a shape into a piece of the part around it as soon as it is read, then removes the shape.
 * onRead sets `scale_` before it calls build, because sides and steps use it to fit the detail to
 * the final size. The solid is roughened around its own middle, then posed, and last coloured by
 * its height within the part.
 */
#include "engine/shape/Shape.h"

#include "engine/math/Random.h"
#include "engine/object/Object.h"
#include "engine/shape/Part.h"

#include <bit>

namespace engine {

int Shape::sides(float radius) const {
    if (sides_ > 0) return clamp(sides_, 3, 64);
    // Doubling after the cut to a whole number keeps the count even: radius 0.25 at scale 1 gives
    // 10 * 2 = 20.
    return clamp(int(20 * std::sqrt(std::max(radius, 0.f) * scale_)) * 2, 6, 48);
}

int Shape::steps(float radius) const {
    if (sides_ > 0) return clamp(sides_ / 8, 1, 8);
    return clamp(int(std::lround(7 * std::sqrt(std::max(radius, 0.f) * scale_))), 1, 6);
}

void Shape::onRead() {
    if (transform().isRect()) throw Error("a shape is no part of a screen: it has neither width nor height");
    Part& part = Part::around(object());
    Mat4 pose = transform().matrixWithin(part.object());
    scale_ = std::max(
        {length(pose.direction({1, 0, 0})), length(pose.direction({0, 1, 0})), length(pose.direction({0, 0, 1}))});
    Solid solid = build();
    if (rough_ > 0) roughen(solid, pose.position());
    solid.transform(pose);
    melt(solid, part);

    Object& own = object();
    own.remove(this);
    // An emptied object goes too, unless it has other components, children or no parent.
    if (own.components().empty() && own.children().empty() && own.parentOrScene()) own.destroyNow();
}

/// Shapes at different places stray differently, so that no two trees look the same.
void Shape::roughen(Solid& solid, Vec3 place) const {
    Random random(uint64_t(seed_) << 32 ^ std::bit_cast<uint32_t>(place.x * 3 + place.z));
    // One factor moves a point along its line from the middle, so triangles that share the point
    // stay joined.
    for (Vec3& p : solid.points) p *= 1 + random.range(-rough_, rough_);
}

void Shape::melt(const Solid& solid, Part& part) const {
    auto [low, high] =
        std::minmax_element(solid.points.begin(), solid.points.end(), [](Vec3 a, Vec3 b) { return a.y < b.y; });
    const Color shadow{1 - shade_, 1 - shade_ * 0.9f, 1 - shade_ * 0.6f}; // leans to blue, as under an open sky
    part.melt(solid, flat_, [&, low = low->y, high = high->y](size_t point) -> Part::Look {
        float up = inverseLerp(low, high, solid.points[point].y);
        Color own = top_ ? lerp(Color(color_), Color(*top_), up) : Color(color_);
        return {own * lerp(shadow, white, up), glow_, sway_ * up};
    });
}

} // namespace engine
