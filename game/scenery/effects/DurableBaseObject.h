#pragma once

#include "game/framework/pool/BaseObject.h"

/// Sends any pooled thing on its object back a while after it was taken.
class DurableBaseObject : public Component {
public:
    FIELDS(DurableBaseObject, duration)

    float duration = 10;

private:
    void onEnable() override { get<BaseObject>()->Despawn(duration); }
};
