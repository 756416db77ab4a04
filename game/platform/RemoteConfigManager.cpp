#include "game/platform/RemoteConfigManager.h"

#include "engine/fields/Json.h"
#include "game/Version.h"
#include "game/platform/AdManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/platform/services/RemoteConfig.h"

COMPONENT(RemoteConfigManager)

void RemoteConfigManager::Init() {
    _ApplySwitches();
    deviceServices().config->fetch([](bool isNew) {
        if (isNew) deviceServices().config->activate();
    });
}

void RemoteConfigManager::_ApplySwitches() {
    const RemoteConfig& config = *deviceServices().config;
    AdManager& ads = AdManager::Instance();
    auto version = config.value("config_ver");
    if (!version) return;
    if (gameVersion < *version) { // as texts: whoever sets the switches knows
        ads.isBannerOn = ads.isInterstitialOn = false;
        return;
    }
    if (auto value = config.value("isOnBanner")) ads.isBannerOn = Json(*value).yes();
    if (auto value = config.value("isOnInterstitial")) ads.isInterstitialOn = Json(*value).yes();
    if (auto value = config.value("InterstitialOnTime")) ads.InterstitialOnTime = int(Json(*value).real());
}
