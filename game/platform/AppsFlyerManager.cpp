/*
 * Passes news between the game and the attribution service. onCreate registers this object as the
 * listener; from then on the Track methods send named events through _Send, while the service
 * calls back with conversion data, invite links and deep links. Two of these answers are kept, in
 * invateUserID and invate_link; deep links are only logged.
 */
#include "game/platform/AppsFlyerManager.h"

#include "engine/fields/Json.h"
#include "game/framework/loop/Main.h"
#include "game/platform/ServiceLog.h"
#include "game/platform/services/DeviceServices.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(AppsFlyerManager)

static Attribution& attribution() { return *deviceServices().attribution; }

/// Links carry this number into the world, so it is not the account's `guid`.
static std::string publicId() {
    // The number 42 gives "42"; no LocalUserInfo, or a number of 0, gives "".
    auto player = LocalUserInfo::Instance();
    return player && player->User.user_idx ? std::to_string(player->User.user_idx) : "";
}

void AppsFlyerManager::onCreate() { attribution().start(Main::IsBuild(BuildType::Live) ? "fern" : "test", *this); }

// The service was given this object as its listener, so it is stopped before the singleton goes.
void AppsFlyerManager::onDestroy() {
    attribution().stop();
    Singleton::onDestroy();
}

// Without a number no link is asked for, and invate_link keeps its value. The finished link comes
// back through onInviteLinkGenerated.
void AppsFlyerManager::GenerateAppsFlyerLink() {
    if (std::string id = publicId(); !id.empty()) attribution().makeInviteLink(id);
}

// What it tells

void AppsFlyerManager::TrackLoginEvent() {
    // Set before af_login goes out, so that the event counts for this player.
    attribution().setCustomer(publicId());
    GenerateAppsFlyerLink();
    _Send("af_login");
}

void AppsFlyerManager::TrackRevenueEvent(const std::string&, const std::string& amount, const std::string& currency,
                                         const std::string& contentId, const std::string& receiptId) {
    _Send("af_purchase", {{"af_currency", currency},
                          {"af_revenue", amount},
                          {"af_content_id", contentId},
                          {"af_receipt_id", receiptId},
                          {"af_quantity", "1"}});
}

void AppsFlyerManager::_Send(const std::string& event, const EventValues& values) { attribution().send(event, values); }

// What it hears

void AppsFlyerManager::onConversionDataSuccess(const std::string& conversionData) {
    _Log("onConversionDataSuccess", conversionData);
    const Json data = Json::parseOrNone(conversionData);
    // Data without this key leaves invateUserID as it was.
    if (data.has("af_referrer_customer_id")) invateUserID = data["af_referrer_customer_id"].text();
}

void AppsFlyerManager::onInviteLinkGenerated(const std::string& link) {
    _Log("onInviteLinkGenerated", link);
    invate_link = link;
}

void AppsFlyerManager::OnDeepLink(const DeepLink& link) {
    if (link.status != DeepLink::Status::Found)
        return _Log("OnDeepLink",
                    link.status == DeepLink::Status::NotFound ? "Deep link not found" : "Deep link error");
    _Log("OnDeepLink", link.isDeferred ? "This is a deferred deep link" : "This is a direct deep link");
    for (auto& [name, value] : link.parameters) _Log("OnDeepLink Params ", "Params " + name + " :" + value);
}

void AppsFlyerManager::_Log(const std::string& tag, const std::string& text) {
    writeServiceLog("[" + tag + "] " + text);
}
