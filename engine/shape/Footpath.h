#pragma once

#include "engine/content/Palette.h"
#include "engine/object/Component.h"

namespace engine {

/// Paint on the land of the same object, along a curve or around its only point.
class Footpath : public Component {
public:
    FIELDS(Footpath, points, width, soft, color)
    std::vector<Vec2> points;
    float width = 1;
    float soft = 0.06f; ///< its edge fades over that length
    PaletteColor color;

    /// To be called once the fields are set, before the others.
    void lay();
    /// How much of its colour covers a point, 0 to 1.
    float cover(Vec2 point) const;
    /// Points along both sides of its edge, so that triangles can follow it.
    std::vector<Vec2> edges(float step) const;

private:
    void onRead() override;

    std::vector<Vec2> curve_;
};

} // namespace engine
