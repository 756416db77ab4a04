#include "tests/gallery/ServiceDesk.h"

#include "game/platform/AdManager.h"
#include "game/platform/PlatformManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/platform/services/PurchaseStore.h"

COMPONENT(ServiceDesk)

void ServiceDesk::watchAd() {
    heardTxt->setText("an ad");
    AdManager::Instance().ShowRewardedVideoAd(
        {this, [this](const AdResult& result) { heardTxt->setText(enumName(result.resultType)); }});
}

void ServiceDesk::idle() {
    AdManager::Instance().isInterstitialOn = true;
    AdManager::Instance().ShowInterstitialAD();
}

void ServiceDesk::buy() {
    auto answered = [this](PurchaseStore::Result result, const PurchaseStore::Order& order) {
        heardTxt->setText(result == PurchaseStore::Result::Paid ? "paid " + order.productId : "not paid");
        deviceServices().store->confirm(order);
    };
    deviceServices().store->buy("fernhollow_ruby_160", {this, answered});
}

void ServiceDesk::signIn() { PlatformManager::Instance().OnClickLoginGPGS(); }
void ServiceDesk::signOut() { PlatformManager::Instance().OnClickLogOutGPGS(); }
