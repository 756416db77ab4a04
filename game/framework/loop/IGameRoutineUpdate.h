#pragma once

/// Goes on in each frame while the game is played. `deltaTime` is game time.
class IGameRoutineUpdate {
public:
    virtual ~IGameRoutineUpdate() = default;
    virtual void Execute(float deltaTime) = 0;
};
