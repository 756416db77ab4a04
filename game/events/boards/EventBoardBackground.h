#pragma once

#include "engine/math/Color.h"
#include "game/Engine.h"

/// What surrounds the boards of a stage: its light, its water, and for the camera these two.
class EventBoardBackground : public Component {
public:
    FIELDS(EventBoardBackground, ambient, far)
    Color ambient, far;
};
