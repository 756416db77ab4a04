#pragma once

#include "game/Engine.h"

/// A part of a screen that a UIObjectPool keeps and lends out.
class IPoolObject {
public:
    virtual ~IPoolObject() = default;
    /// Each frame while it is lent out.
    virtual void Execute(float fElapsed) = 0;
    /// Before its end: lets go of what it holds.
    virtual void Remove() = 0;
    /// Back below the pool: hides itself and stops what it runs.
    virtual void ReturnObject(Object& parent) = 0;
};
