#pragma once

#include "game/Engine.h"

/// Prints where the time goes from the command to the first picture of the title, then ends the game.
class Stopwatch : public Component {
public:
    FIELDS(Stopwatch, hasEverything)

    bool hasEverything = false; ///< the player: all places, landmarks and travelers

private:
    void onCreate() override;
    void onStart() override { measure(); }
    Routine measure();
    /// What has been done since the last one.
    void lap(const char* what);

    double seconds_ = 0, work_ = 0;
    int frame_ = 0;
};
