#pragma once

/// Hears of each day on which the game is played: when play begins, and at midnight.
class IGameNewDay {
public:
    virtual ~IGameNewDay() = default;
    virtual void BeginDay() = 0;
};
