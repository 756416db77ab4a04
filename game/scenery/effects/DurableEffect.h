#pragma once

#include "game/framework/pool/BaseObject.h"

/// Goes back to its pool a while after it was taken.
class DurableEffect : public BaseObject {
public:
    FIELDS(DurableEffect, duration)

    float duration = 10;

protected:
    void onEnable() override { Despawn(duration); }
};
