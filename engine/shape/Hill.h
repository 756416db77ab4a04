#pragma once

#include "engine/content/Palette.h"
#include "engine/object/Component.h"

#include <optional>

namespace engine {

/// A round rise of the land on the same object, or a hollow when its height is below 0. Those that overlap make one of
/// a richer outline.
class Hill : public Component {
public:
    FIELDS(Hill, at, radius, height, flat, color)
    Vec2 at, radius{1, 1};
    float height = 0.5f;
    float flat = 0.2f; ///< how much of the radius is level
    std::optional<PaletteColor> color;

    /// How much of its height is left at a point, 0 to 1.
    float part(Vec2 point) const;

private:
    void onRead() override;
};

} // namespace engine
