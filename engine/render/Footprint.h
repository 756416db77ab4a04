#pragma once

#include "engine/content/Palette.h"
#include "engine/math/Mat4.h"
#include "engine/object/Component.h"

namespace engine {

/// Paints tiles on the ground at its object, where a thing is about to stand. Only the one shown last is seen.
class Footprint : public Component {
public:
    FIELDS(Footprint, size, color)

    Vec2 size{1, 1}; ///< along x and z; a tile is one unit wide
    PaletteColor color;

    /// From the world to its own place and turn.
    Mat4 fromWorld() const;

protected:
    void onEnable() override;
    void onDisable() override;
};

} // namespace engine
