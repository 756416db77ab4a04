#pragma once

#include "engine/ui/Painter.h"

namespace engine {

/// A box with round corners. It is painted as rings of triangles around its outline, which makes its edges smooth at
/// any scale and its inside as cheap as that of a plain box.
class RoundedBox {
public:
    /// `radius` is that of the corners: top left, top right, bottom right, bottom left.
    RoundedBox(const Area& box, Vec4 radius);

    /// All but a margin as wide as `inset`.
    void paintInside(Painter& painter, Color top, Color bottom, float inset = 0) const;
    void paintBorder(Painter& painter, float width, Color color) const; ///< within the outline; outside when negative
    /// What is seen below it of a box that is so thick.
    void paintSide(Painter& painter, float height, Color color) const;
    /// What is seen around it of its shadow, `drop` below it.
    void paintShadow(Painter& painter, float drop, float blur, Color color) const;

private:
    struct Shape; ///< that grows ring by ring
    uint32_t strideFor(const Painter& painter) const;
    /// Points of a line `outside` units around the outline, from the top leftwards.
    std::vector<Vec2> ring(float outside, uint32_t stride) const;
    RoundedBox lowered(float by) const;
    /// From the outline; negative inside.
    float distance(Vec2 point) const;

    Area box_;
    Vec4 radius_;
};

} // namespace engine
