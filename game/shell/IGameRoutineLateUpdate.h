#pragma once

/// Goes on after everything else of a frame while the game is played. `deltaTime` is game time.
class IGameRoutineLateUpdate {
public:
    virtual ~IGameRoutineLateUpdate() = default;
    virtual void Execute(float deltaTime) = 0;
};
