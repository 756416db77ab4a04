#pragma once

#include "game/framework/Singleton.h"

/// The mini games that can be played, and how often today.
class MiniGameController : public Pebblestone::SingletonMB<MiniGameController> {
public:
    FIELDS(MiniGameController)

    void Init() {}                                      // unbuilt
    bool IsAnyMiniGameCanPlay() const { return false; } // unbuilt
};
