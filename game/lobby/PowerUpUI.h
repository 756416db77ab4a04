#pragma once

#include "game/Engine.h"

/// Tells for a moment by how much something has improved.
class PowerUpUI : public Component {
public:
    FIELDS(PowerUpUI)
};
