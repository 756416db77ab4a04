#pragma once

/// Hears when the game begins to be played.
class IGameStartPlay {
public:
    virtual ~IGameStartPlay() = default;
    virtual void StartPlay() = 0;
};
