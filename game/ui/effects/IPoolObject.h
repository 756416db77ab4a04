#pragma once

#include "game/Engine.h"

class UIObjectPool;

/// A part of a screen that a UIObjectPool keeps and lends out.
class IPoolObject : public Component {
public:
    FIELDS(IPoolObject)

    /// Each frame of the game while it is lent out.
    virtual void Execute(float) {}
    /// Back to its pool, hidden.
    void ReturnObject();

private:
    friend class UIObjectPool;
    Ref<UIObjectPool> _pool;
};
