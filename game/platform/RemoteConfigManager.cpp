/*
 * Sets the ad switches from the values at hand, then fetches newer ones. The order matters:
 * FetchComplete activates what came but doesn't apply the switches again, so ads keep their
 * settings for the whole run.
 */
#include "game/platform/RemoteConfigManager.h"

#include "engine/fields/Json.h"
#include "game/Version.h"
#include "game/platform/AdManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/platform/services/RemoteConfig.h"

COMPONENT(RemoteConfigManager)

static RemoteConfig& config() { return *deviceServices().config; }

void RemoteConfigManager::Init() {
    _ApplySwitches();
    FetchDataAsync();
}

void RemoteConfigManager::FetchDataAsync() { config().fetch({this, &RemoteConfigManager::FetchComplete}); }

void RemoteConfigManager::FetchComplete(bool isFetched) {
    if (isFetched) config().activate();
}

std::string RemoteConfigManager::GetConfigStringValue(eRemoteConfig key) {
    // Indexed by the enum's number, so both must keep the same order.
    static constexpr const char* names[] = {"config_ver", "CountryCode", "IsPayment"};
    return config().value(names[int(key)]).value_or("");
}
bool RemoteConfigManager::GetConfigBoolValue(eRemoteConfig key) { return Json(GetConfigStringValue(key)).yes(); }
int RemoteConfigManager::GetConfigIntValue(eRemoteConfig key) { return int(Json(GetConfigStringValue(key)).integer()); }

void RemoteConfigManager::_ApplySwitches() {
    AdManager& ads = AdManager::Instance();
    auto version = config().value("config_ver");
    // Without this value no switch is touched.
    if (!version) return;
    // Compared letter by letter, "1.10" comes before "1.9". An older game loses both kinds of ads,
    // whatever the switches below say.
    if (gameVersion < *version) { // as texts: whoever sets the switches knows
        ads.isBannerOn = ads.isInterstitialOn = false;
        return;
    }
    // A missing value leaves the present setting.
    if (auto value = config().value("isOnBanner")) ads.isBannerOn = Json(*value).yes();
    if (auto value = config().value("isOnInterstitial")) ads.isInterstitialOn = Json(*value).yes();
    if (auto value = config().value("InterstitialOnTime")) ads.InterstitialOnTime = int(Json(*value).real());
}
