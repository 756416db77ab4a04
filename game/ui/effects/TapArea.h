#pragma once

#include "game/Engine.h"

/// What the bars leave of the display. Whatever floats over the world in it and waits for a tap or is to be read stays
/// in it, too, and clear of the buttons there.
class TapArea : public Component {
public:
    FIELDS(TapArea, buttons)

    /// What is free for something that would lie at that place.
    Area freeFor(const Area& box) const;

private:
    std::vector<Ref<Object>> buttons; ///< groups of them: at the upper and lower edge, and columns at the sides
};
