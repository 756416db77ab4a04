#pragma once

#include "game/Engine.h"

/// A part of the rules of the world. The game loop takes all of them through the same steps.
class IGameController {
public:
    virtual ~IGameController() = default;
    virtual void Init() = 0;
    /// All controllers are there: takes what was saved.
    virtual void SyncData() = 0;
    virtual void Release() = 0;
    virtual Object& GetGameObject() = 0;
};
