#pragma once

#include "engine/ui/Painter.h"

namespace engine {

/// The outline of a box with round corners. It is painted as rings of colour, which makes its edges smooth at any scale
/// and its inside as cheap as that of a plain box.
class RoundedBox {
public:
    /// `radius` is that of the corners: top left, top right, bottom right, bottom left.
    RoundedBox(const Area& box, Vec4 radius);

    /// A line `outside` units around the outline, and the colour there.
    struct Ring {
        float outside;
        Color color;
    };
    /// Colours the space between each ring and the next.
    void paint(Painter& painter, std::span<const Ring> rings) const;
    /// Colours the whole box, from its top to its bottom.
    void fill(Painter& painter, Color top, Color bottom) const;
    /// Colours what is seen below it of a thick box.
    void paintSide(Painter& painter, float height, Color color) const;

private:
    struct Shape; ///< that grows ring by ring
    uint32_t strideFor(const Painter& painter) const;
    void addRing(Shape& shape, const Painter& painter, float outside, Color top, Color bottom) const;

    Area box_;
    Vec4 radius_;
};

} // namespace engine
