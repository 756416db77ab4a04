#include "engine/ui/RoundedBox.h"

#include <algorithm>
#include <array>

namespace engine {

/// Points of a quarter circle, from straight up to straight to the side. Small corners take only each second or fourth.
static constexpr uint32_t finest = 12;
static const std::array<Vec2, finest + 1>& quarterCircle() {
    static const auto points = [] {
        std::array<Vec2, finest + 1> made;
        for (uint32_t i = 0; i <= finest; i++) {
            float angle = float(i) / finest * 90 * degrees;
            made[i] = {std::sin(angle), std::cos(angle)};
        }
        return made;
    }();
    return points;
}

struct RoundedBox::Shape {
    uint32_t stride; ///< in the quarter circle
    std::vector<Painter::Corner> corners = {};
    std::vector<uint32_t> triangles = {};

    uint32_t pointsInRing() const { return 4 * (finest / stride + 1); }

    /// Between the last two rings, all around or in their lower half.
    void joinRings(bool lowerHalf = false) {
        uint32_t count = pointsInRing(), outer = uint32_t(corners.size()) - count, inner = outer - count;
        uint32_t first = lowerHalf ? count / 4 : 0, end = lowerHalf ? count * 3 / 4 - 1 : count;
        for (uint32_t i = first; i < end; i++) {
            uint32_t next = (i + 1) % count;
            triangles.insert(triangles.end(),
                             {inner + i, inner + next, outer + next, inner + i, outer + next, outer + i});
        }
    }

    /// Inside the first ring, straight across from its left half to its right one: the fewer thin triangles, the
    /// quicker.
    void fillInside() {
        for (uint32_t left = 0, right = pointsInRing() - 1; left + 1 < right; left++, right--)
            triangles.insert(triangles.end(), {left, left + 1, right - 1, left, right - 1, right});
    }
};

RoundedBox::RoundedBox(const Area& box, Vec4 radius)
    : box_(box) {
    // Corners that don't fit beside each other shrink alike.
    float fit = 1;
    auto share = [&](float side, float a, float b) {
        if (a + b > side) fit = std::min(fit, std::max(0.f, side) / (a + b));
    };
    share(box.size.x, radius.x, radius.y);
    share(box.size.x, radius.w, radius.z);
    share(box.size.y, radius.x, radius.w);
    share(box.size.y, radius.y, radius.z);
    radius_ = {radius.x * fit, radius.y * fit, radius.z * fit, radius.w * fit};
}

/// Its points run from the top leftwards around.
void RoundedBox::addRing(Shape& shape, const Painter& painter, float outside, Color top, Color bottom) const {
    struct Turn {
        Vec2 side; ///< towards which corner of the box
        float radius;
        bool upOrDownFirst;
    };
    const Turn turns[] = {{{-1, 1}, radius_.x, true},
                          {{-1, -1}, radius_.w, false},
                          {{1, -1}, radius_.z, true},
                          {{1, 1}, radius_.y, false}};
    bool even = top == bottom;
    uint32_t ink = painter.ink(top);
    Vec2 half = box_.size * 0.5f;
    outside = std::max(outside, -std::min(half.x, half.y));
    for (const Turn& turn : turns) {
        float radius = std::max(0.f, turn.radius + outside);
        Vec2 center = box_.center() + turn.side * (half + Vec2{outside - radius, outside - radius});
        for (uint32_t i = 0; i <= finest; i += shape.stride) {
            Vec2 point = center + turn.side * quarterCircle()[turn.upOrDownFirst ? i : finest - i] * radius;
            if (!even) ink = painter.ink(lerp(bottom, top, (point.y - box_.min.y) / box_.size.y));
            shape.corners.push_back({painter.toPixel(point), {}, ink});
        }
    }
}

void RoundedBox::paint(Painter& painter, std::span<const Ring> rings) const {
    Shape shape{2};
    for (const Ring& ring : rings) {
        addRing(shape, painter, ring.outside, ring.color, ring.color);
        if (&ring != rings.data()) shape.joinRings();
    }
    painter.add(nullptr, shape.corners, shape.triangles);
}

uint32_t RoundedBox::strideFor(const Painter& painter) const {
    float largest = std::max({radius_.x, radius_.y, radius_.z, radius_.w}) * painter.scale();
    return largest < 5 ? 4 : largest < 20 ? 2 : 1;
}

void RoundedBox::fill(Painter& painter, Color top, Color bottom) const {
    float halfPixel = 0.5f / painter.scale();
    Shape shape{strideFor(painter)};
    addRing(shape, painter, -halfPixel, top, bottom);
    addRing(shape, painter, halfPixel, top.withAlpha(0), bottom.withAlpha(0));
    shape.joinRings();
    shape.fillInside();
    painter.add(nullptr, shape.corners, shape.triangles);
}

void RoundedBox::paintSide(Painter& painter, float height, Color color) const {
    float halfPixel = 0.5f / painter.scale();
    RoundedBox lower = *this;
    lower.box_.min.y -= height;
    Shape shape{strideFor(painter)};
    addRing(shape, painter, -halfPixel, color, color);
    lower.addRing(shape, painter, -halfPixel, color, color);
    shape.joinRings(true);
    lower.addRing(shape, painter, halfPixel, color.withAlpha(0), color.withAlpha(0));
    shape.joinRings(true);
    painter.add(nullptr, shape.corners, shape.triangles);
}

} // namespace engine
