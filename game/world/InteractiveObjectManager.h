#pragma once

#include "game/framework/Singleton.h"

/// All that travelers can do something with, and who is near it.
class InteractiveObjectManager : public Pebblestone::Singleton<InteractiveObjectManager> {
public:
    FIELDS(InteractiveObjectManager)

    /// The controllers have made all that belongs to the world.
    void PostInitialized() {}
};
