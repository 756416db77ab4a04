#pragma once

#include "game/Engine.h"

/// What the bars leave of the display. Whatever floats over the world in it and waits for a tap stays in it, too.
class TapArea : public Component {
public:
    FIELDS(TapArea)
};
