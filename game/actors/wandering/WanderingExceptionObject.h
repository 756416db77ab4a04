#pragma once

#include "game/Engine.h"

/// Something built where actors used to wander.
class WanderingExceptionObject : public Component {
public:
    FIELDS(WanderingExceptionObject, radius)

    float radius = 0;

    void RemoveAbutmentWanderingPoints();
};
