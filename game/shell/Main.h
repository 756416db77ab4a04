#pragma once

#include "game/framework/Singleton.h"

ENUM(BuildType, Dev, QA, Live)

/// Lives as long as the game runs: starts it, and starts it over.
class Main : public Pebblestone::Singleton<Main> {
public:
    FIELDS(Main, buildType)
    OPERATIONS(Main, RestartGame)

    BuildType buildType = BuildType::Live;

    /// Lets go of the whole world and boots again.
    void RestartGame();

private:
    void onStart() override;
};
