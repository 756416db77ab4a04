#pragma once

#include "game/framework/Singleton.h"

/// Switches that the makers turn from afar.
class RemoteConfigManager : public Pebblestone::Singleton<RemoteConfigManager> {
public:
    FIELDS(RemoteConfigManager)

    void Init() {}
};
