#pragma once

/// Goes on late in each frame while the game is played, when all else has moved. `deltaTime` is game time.
class IGameRoutineLateUpdate {
public:
    virtual ~IGameRoutineLateUpdate() = default;
    virtual void Execute(float deltaTime) = 0;
};
