#include "game/platform/AppsFlyerManager.h"

#include "engine/fields/Json.h"
#include "engine/fields/Text.h"
#include "game/platform/services/Attribution.h"
#include "game/platform/services/DeviceServices.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(AppsFlyerManager)

static Attribution& attribution() { return *deviceServices().attribution; }

/// Others may know this number. The account's `guid` opens the account, so it stays between the game and its server.
static std::string publicId() {
    auto player = LocalUserInfo::Instance();
    return player && player->User.user_idx ? std::to_string(player->User.user_idx) : "";
}

void AppsFlyerManager::onCreate() { attribution().start({this, &AppsFlyerManager::onConversionDataSuccess}); }

void AppsFlyerManager::onConversionDataSuccess(const std::string& conversionData) {
    const Json data = Json::parseOrNone(conversionData);
    if (data.has("af_referrer_customer_id")) invateUserID = data["af_referrer_customer_id"].text();
}

void AppsFlyerManager::GenerateAppsFlyerLink() {
    if (std::string id = publicId(); !id.empty())
        attribution().makeInviteLink(id, {this, [this](const std::string& link) { invate_link = link; }});
}

void AppsFlyerManager::TrackLoginEvent() {
    attribution().setCustomer(publicId());
    GenerateAppsFlyerLink();
    _Send("af_login");
}

void AppsFlyerManager::TrackRevenueEvent(double amount, const std::string& currency, const std::string& contentId,
                                         const std::string& receiptId) {
    _Send("af_purchase", {{"af_currency", currency},
                          {"af_revenue", toText(amount)},
                          {"af_content_id", contentId},
                          {"af_receipt_id", receiptId},
                          {"af_quantity", "1"}});
}

void AppsFlyerManager::_Send(const std::string& event, const EventValues& values) { attribution().send(event, values); }
