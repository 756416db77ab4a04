#pragma once

#include "game/framework/Singleton.h"

/// Sells for real money, through the shop of the device.
class InAppManager : public Pebblestone::Singleton<InAppManager> {
public:
    FIELDS(InAppManager)

    /// Asks what is sold, and for how much.
    void InitStore() {}
};
