/*
 * Hands a lent object back to its pool, or destroys it, at once or after a delay.
 */
#include "game/framework/pool/BaseObject.h"

#include "game/framework/pool/ObjectPool.h"

COMPONENT(BaseObject)

void BaseObject::Despawn() {
    _delayDespawn.stop();
    if (_instancePool)
        _instancePool->Despawn(*this);
    else
        object().destroy();
}

void BaseObject::Despawn(float delaySecond) {
    // Drops an earlier countdown, which would otherwise still fire.
    _delayDespawn.stop();
    _delayDespawn = _DelayDespawn(delaySecond);
}

Routine BaseObject::_DelayDespawn(float delay) {
    co_await gameSeconds(delay);
    Despawn();
}
