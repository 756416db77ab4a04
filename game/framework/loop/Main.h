#pragma once

#include "game/framework/Singleton.h"

ENUM(BuildType, Dev, QA, Live)

/// Lives as long as the game runs: starts it, and starts it over.
class Main : public Pebblestone::Singleton<Main> {
public:
    FIELDS(Main, buildType, isTutorialSkip, GDPRList)
    OPERATIONS(Main, RestartGame)

    BuildType buildType = BuildType::Live;
    bool isTutorialSkip = false;       ///< for developers, and for scripts that are about something else
    std::vector<std::string> GDPRList; ///< devices that test how consent for ads is asked for

    /// False without a Main, and makes none: that would start the game.
    static bool IsBuild(BuildType type) { return CheckInstance() && Instance().buildType == type; }

    /// Lets go of the whole world and boots again.
    void RestartGame(bool bLastUpdateSave);
    /// Ends the world with its sounds, screens and listeners. The way from there leads to the next one.
    void LeaveWorld();
    /// Forgets the island and all that its player was told, then boots again.
    void DoLocalDeleteAndRestart(bool bLastUpdateSave);

private:
    void onCreate() override;
    void onStart() override;
};
