#pragma once

#include "game/framework/Singleton.h"

/// Switches that the makers turn from afar. What is fetched now counts from the next start on.
class RemoteConfigManager : public Pebblestone::Singleton<RemoteConfigManager> {
public:
    FIELDS(RemoteConfigManager)

    enum class eRemoteConfig { config_ver, CountryCode, IsPayment };

    void Init();
    void FetchDataAsync();

    // Of the values in force; "", false and 0 for one that is not there
    static std::string GetConfigStringValue(eRemoteConfig key);
    static bool GetConfigBoolValue(eRemoteConfig key);
    static int GetConfigIntValue(eRemoteConfig key);

private:
    void FetchComplete(bool isFetched);
    static void _ApplySwitches();
};
