#pragma once

#include "game/Engine.h"

class UIObjectPool;

/// A part of a screen that a UIObjectPool keeps and lends out.
class IPoolObject : public Component {
public:
    FIELDS(IPoolObject)

    /// With each tick of its pool while it is lent out.
    virtual void Execute(float) {}
    /// Its pool lets go of it for good.
    virtual void Remove() { object().destroyNow(); }
    /// It is back in its pool, and rests below `parent`.
    virtual void ReturnObject(Object& parent);

    /// Gives itself back: for objects that know when they are done.
    void ReturnToPool();

private:
    friend class UIObjectPool;
    Ref<UIObjectPool> _lender; ///< none while it rests
};
