#pragma once

#include "engine/content/Palette.h"
#include "engine/object/Component.h"
#include "engine/shape/Solid.h"

namespace engine {

/// Lies on the land of the same object, along a curve through its points or as a disc around its only one.
class Footpath : public Component {
public:
    FIELDS(Footpath, points, width, color)
    std::vector<Vec2> points;
    float width = 1;
    PaletteColor color;

    /// Its surface with round ends, at the height 0. Its edges are short enough to follow the land.
    Solid build() const;

private:
    void onRead() override;
};

} // namespace engine
