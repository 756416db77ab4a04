/*
 * Fills the game's set of platform services with the desktop ones, each owned through a
 * unique_ptr. The set is built at the first call of deviceServices() and lasts until the program
 * ends, so callers may keep the reference.
 */
#include "game/platform/services/DeviceServices.h"

#include "game/desktop/HostedConfig.h"
#include "game/desktop/HouseAds.h"
#include "game/desktop/LocalGameServices.h"
#include "game/desktop/LoggedServices.h"
#include "game/desktop/TestStore.h"
#include "game/platform/services/AppleAccounts.h"

DeviceServices::DeviceServices()
    : games(std::make_unique<LocalGameServices>())
    , ads(std::make_unique<HouseAds>())
    , push(std::make_unique<LoggedPush>())
    , notifications(std::make_unique<LoggedNotifications>())
    , analytics(std::make_unique<LoggedAnalytics>())
    , attribution(std::make_unique<LoggedAttribution>())
    , config(std::make_unique<HostedConfig>())
    , store(std::make_unique<TestStore>()) {}

DeviceServices::~DeviceServices() = default;

DeviceServices& deviceServices() {
    static DeviceServices services;
    return services;
}
