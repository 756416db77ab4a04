/*
 * Turns a box with round corners into triangles. The paint methods ask `ring` for outlines at
 * various distances, collect them in a Shape, join neighbours into bands and hand the whole to the
 * painter in one call. Smooth edges of the inside, border and side come from bands one pixel wide
 * that fade to transparent. Rings fit together because `ring` gives the same number of points at
 * any distance, while the stride is the same.
 */
#include "engine/ui/RoundedBox.h"

#include <algorithm>
#include <array>

namespace engine {

/// Points of a quarter circle, from straight up to straight to the side. Small corners take only each second or fourth.
static constexpr uint32_t finest = 12;
// Made once, on first use. Point 0 is (0, 1) and point 12 is (1, 0); a stride must divide 12, or
// the last one is left out.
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
    Painter& painter;
    std::vector<Painter::Corner> corners = {};
    std::vector<uint32_t> triangles = {};
    uint32_t count = 0; ///< points in a ring

    template <class ColorAt> void addRing(const std::vector<Vec2>& points, ColorAt&& colorAt) {
        count = uint32_t(points.size());
        for (Vec2 point : points) corners.push_back({painter.toPixel(point), {}, painter.ink(colorAt(point))});
    }
    void addRing(const std::vector<Vec2>& points, Color color) {
        addRing(points, [&](Vec2) { return color; });
    }

    /// Fills the space between the last two rings. Open ones end where they end.
    void joinRings(bool open = false) {
        // Both rings must have `count` points, or the indices miss their starts. With 28 points, a
        // closed band gets 28 quads and an open one 27.
        uint32_t outer = uint32_t(corners.size()) - count, inner = outer - count;
        for (uint32_t i = 0; i < count - open; i++) {
            uint32_t next = (i + 1) % count;
            triangles.insert(triangles.end(),
                             {inner + i, inner + next, outer + next, inner + i, outer + next, outer + i});
        }
    }

    /// Fills the first ring, straight across from its left half to its right one: the fewer thin triangles, the
    /// quicker.
    void fillFirst() {
        // Relies on `count` being that of the first ring, so it runs before others are added. 16
        // points give 7 quads, the first from 0, 1, 14 and 15.
        for (uint32_t left = 0, right = count - 1; left + 1 < right; left++, right--)
            triangles.insert(triangles.end(), {left, left + 1, right - 1, left, right - 1, right});
    }

    void paint() { painter.add(nullptr, corners, triangles); }
};

RoundedBox::RoundedBox(const Area& box, Vec4 radius)
    : box_(box) {
    // Corners that don't fit beside each other shrink alike.
    float fit = 1;
    auto share = [&](float side, float a, float b) {
        // Radii of 80 and 40 on a side of 100 give 100 / 120, so all four corners shrink to five
        // sixths.
        if (a + b > side) fit = std::min(fit, std::max(0.f, side) / (a + b));
    };
    share(box.size.x, radius.x, radius.y);
    share(box.size.x, radius.w, radius.z);
    share(box.size.y, radius.x, radius.w);
    share(box.size.y, radius.y, radius.z);
    radius_ = {radius.x * fit, radius.y * fit, radius.z * fit, radius.w * fit};
}

RoundedBox RoundedBox::lowered(float by) const {
    RoundedBox lower = *this;
    lower.box_.min.y -= by;
    return lower;
}

uint32_t RoundedBox::strideFor(const Painter& painter) const {
    float largest = std::max({radius_.x, radius_.y, radius_.z, radius_.w}) * painter.scale();
    return largest < 5 ? 4 : largest < 20 ? 2 : 1;
}

std::vector<Vec2> RoundedBox::ring(float outside, uint32_t stride) const {
    struct Turn {
        Vec2 side; ///< towards which corner of the box
        float radius;
        bool upOrDownFirst;
    };
    const Turn turns[] = {{{-1, 1}, radius_.x, true},
                          {{-1, -1}, radius_.w, false},
                          {{1, -1}, radius_.z, true},
                          {{1, 1}, radius_.y, false}};
    std::vector<Vec2> points;
    Vec2 half = box_.size * 0.5f;
    // A margin wider than half the box would turn it inside out; the line stops at the middle
    // instead.
    outside = std::max(outside, -std::min(half.x, half.y));
    for (const Turn& turn : turns) {
        float radius = std::max(0.f, turn.radius + outside);
        // While the radius stays above 0, the arc keeps its centre: a radius of 10 at -4 becomes 6
        // around the same point. Further in, the points of a corner fall together, but their
        // number stays.
        Vec2 center = box_.center() + turn.side * (half + Vec2{outside - radius, outside - radius});
        for (uint32_t i = 0; i <= finest; i += stride)
            points.push_back(center + turn.side * quarterCircle()[turn.upOrDownFirst ? i : finest - i] * radius);
    }
    return points;
}

float RoundedBox::distance(Vec2 point) const {
    Vec2 from = point - box_.center();
    float radius = from.y > 0 ? (from.x < 0 ? radius_.x : radius_.y) : (from.x > 0 ? radius_.z : radius_.w);
    // In a box of 100 by 40 with radius 10, a point 60 to the right of the middle gives (20, -10),
    // and so 20 - 10 = 10. The middle itself gives -10 - 10 = -20.
    Vec2 beyond = Vec2{std::fabs(from.x), std::fabs(from.y)} - box_.size * 0.5f + Vec2{radius, radius};
    Vec2 outside{std::max(beyond.x, 0.f), std::max(beyond.y, 0.f)};
    return length(outside) + std::min(std::max(beyond.x, beyond.y), 0.f) - radius;
}

void RoundedBox::paintInside(Painter& painter, Color top, Color bottom, float inset) const {
    float halfPixel = 0.5f / painter.scale();
    uint32_t stride = strideFor(painter);
    auto colorAt = [&](Vec2 point) { return lerp(bottom, top, (point.y - box_.min.y) / box_.size.y); };
    Shape shape{painter};
    // Solid up to half a pixel before the outline, then fading to nothing half a pixel after it.
    shape.addRing(ring(-inset - halfPixel, stride), colorAt);
    shape.fillFirst();
    shape.addRing(ring(-inset + halfPixel, stride), [&](Vec2 point) { return colorAt(point).withAlpha(0); });
    shape.joinRings();
    shape.paint();
}

void RoundedBox::paintBorder(Painter& painter, float width, Color color) const {
    // A width of 3 goes from -3 to 0, one of -3 from 0 to 3.
    float halfPixel = 0.5f / painter.scale(), inner = std::min(-width, 0.f), outer = std::max(-width, 0.f);
    uint32_t stride = strideFor(painter);
    Shape shape{painter};
    shape.addRing(ring(inner - halfPixel, stride), color.withAlpha(0));
    for (float outside : {inner + halfPixel, outer - halfPixel, outer + halfPixel}) {
        shape.addRing(ring(outside, stride), outside > outer ? color.withAlpha(0) : color);
        shape.joinRings();
    }
    shape.paint();
}

void RoundedBox::paintSide(Painter& painter, float height, Color color) const {
    float halfPixel = 0.5f / painter.scale();
    uint32_t stride = strideFor(painter);
    // The lower half of an outline, begun and ended at the height where this box's corners begin.
    auto lowerHalf = [&](const RoundedBox& box, float outside) {
        std::vector<Vec2> all = box.ring(outside, stride);
        // From the last point of the top left corner to the first of the top right one: 28 of 52
        // points at stride 1.
        std::vector<Vec2> half(all.begin() + long(all.size() / 4) - 1, all.end() - long(all.size() / 4) + 1);
        half.front() = {half[1].x, box_.min.y + radius_.w};
        half.back() = {half[half.size() - 2].x, box_.min.y + radius_.z};
        return half;
    };
    RoundedBox lower = lowered(height);
    Shape shape{painter};
    // Starts half a pixel inside the box, so that no gap shows between them once the inside is
    // painted over it.
    shape.addRing(lowerHalf(*this, -halfPixel), color);
    shape.addRing(lowerHalf(lower, -halfPixel), color);
    shape.joinRings(true);
    shape.addRing(lowerHalf(lower, halfPixel), color.withAlpha(0));
    shape.joinRings(true);
    shape.paint();
}

void RoundedBox::paintShadow(Painter& painter, float drop, float blur, Color color) const {
    constexpr int rings = 4, stride = 2; // nobody sees the corners of something soft
    RoundedBox shadow = lowered(drop);
    auto colorAt = [&](Vec2 point) { // falls off like a bell curve, nearly
        // `blur` must be above 0. The strength is 1 at `blur` inside the shadow's outline, a half
        // on it and 0 at `blur` outside.
        float t = clamp01((blur - shadow.distance(point)) / (2 * blur));
        return color.withAlpha(color.a * t * t * (3 - 2 * t));
    };
    // Begins at the box's own outline, so that a see-through box doesn't show the shadow.
    std::vector<Vec2> inner = ring(-0.5f / painter.scale(), stride), outer = shadow.ring(blur, stride);
    Shape shape{painter};
    shape.addRing(inner, colorAt);
    for (int i = 1; i <= rings; i++) {
        std::vector<Vec2> between;
        for (size_t k = 0; k < inner.size(); k++) between.push_back(lerp(inner[k], outer[k], float(i) / rings));
        shape.addRing(between, colorAt);
        shape.joinRings();
    }
    shape.paint();
}

} // namespace engine
