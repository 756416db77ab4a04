#pragma once

#include "game/framework/Singleton.h"

/// Switches that the makers turn from afar. What is fetched now counts from the next start on.
class RemoteConfigManager : public Pebblestone::Singleton<RemoteConfigManager> {
public:
    FIELDS(RemoteConfigManager)

    void Init();

private:
    static void _ApplySwitches();
};
