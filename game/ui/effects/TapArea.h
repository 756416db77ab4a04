#pragma once

#include "game/Engine.h"

/// What the bars leave of the display. Whatever floats over the world in it and waits for a tap stays in it, too.
class TapArea : public Component {
public:
    FIELDS(TapArea, open)

    Vec2 open; ///< between which of its heights, of 0 to 1, no buttons stand beside it

    /// 0 where there are some, 1 well within the gap between them.
    float openAt(float height) const {
        constexpr float passage = 0.06f; // nothing jumps aside as it comes up to a button
        return clamp(std::min(height - open.x, open.y - height) / passage, 0.f, 1.f);
    }
};
