#pragma once

/// A part of the rules of the world. The game loop takes all of them through the same steps.
class IGameController {
public:
    virtual ~IGameController() = default;
    virtual void Init() {}
    /// All controllers have had their Init.
    virtual void SyncData() {}
    virtual void Release() {}
};
