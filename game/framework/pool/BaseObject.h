#pragma once

#include "game/Engine.h"

namespace Pebblestone {
class ObjectPool;
}

/// Base of what a pool lends out: an effect, a thing that a traveler holds.
class BaseObject : public Component {
public:
    FIELDS(BaseObject)

    /// Back to its pool. One that came from no pool, or whose pool is gone, ends.
    virtual void Despawn();
    /// The same after that much game time. The last call counts.
    void Despawn(float delaySecond);

private:
    friend class Pebblestone::ObjectPool;
    Routine _DelayDespawn(float delay);

    Ref<Pebblestone::ObjectPool> _instancePool;
    Routine _delayDespawn;
};
