#pragma once

enum class GamePlayMode : int;

/// For a while travelers give more hearts.
class HeartBoostingHandler {
public:
    void UpdatePlayMode(GamePlayMode) {} // unbuilt
};
