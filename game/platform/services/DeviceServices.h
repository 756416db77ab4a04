#pragma once

#include <memory>

class AdNetwork;
class Analytics;
class AppleAccounts;
class Attribution;
class GameServices;
class LocalNotifications;
class PurchaseStore;
class PushService;
class RemoteConfig;

/// What the makers of a device offer to its games. Those of a computer let everything be played without them; a phone's
/// own code puts its own in their place before the game starts. All answers come on the main thread.
struct DeviceServices {
    DeviceServices();
    ~DeviceServices();

    std::unique_ptr<GameServices> games;
    std::unique_ptr<AdNetwork> ads;
    std::unique_ptr<PushService> push;
    std::unique_ptr<LocalNotifications> notifications;
    std::unique_ptr<Analytics> analytics;
    std::unique_ptr<Attribution> attribution;
    std::unique_ptr<RemoteConfig> config;
    std::unique_ptr<PurchaseStore> store;
    std::unique_ptr<AppleAccounts> apple; ///< none but on Apple's devices
};

DeviceServices& deviceServices();

/// Seconds for which the screen stays covered while a service says nothing. An answer that comes later still counts.
inline constexpr float longestWait = 30;
