/*
 * Sends what happens in the game to two services: analytics, and attribution through
 * AppsFlyerManager. SimpleEvent tells both, from live builds; purchases go to attribution alone.
 * The calls that ask isCounting drop their event while the push service is not ready, and keep
 * nothing for later.
 */
#include "game/platform/LogManager.h"

#include "game/framework/loop/Main.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/platform/PushNotiManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"

/// The same service brings news and counts.
static bool isCounting() {
    auto push = PushNotiManager::Instance();
    return push && push->IsReady();
}

void LogManager::SimpleEvent(const std::string& eventToken) {
    if (!Main::IsBuild(BuildType::Live)) return;
    AppsFlyerManager::Instance().SimpleEvent(eventToken);
    if (isCounting()) deviceServices().analytics->send(eventToken, {});
}

void LogManager::SetUserId(const std::string& id) {
    if (isCounting()) deviceServices().analytics->setUser(id);
}

void LogManager::OnAnalyticsLogEvent(const std::string& eventName, const std::string& eventParamName,
                                     const std::string& eventParamValue) {
    if (isCounting()) deviceServices().analytics->send(eventName, {{eventParamName, eventParamValue}});
}

void LogManager::ArrayEvent(const std::string& eventName, const EventValues& values) {
    deviceServices().analytics->send(eventName, values);
}

// The token goes no further than TrackRevenueEvent, which sends every purchase as af_purchase.
void LogManager::AppsFlyerRevenueEvent(const std::string& eventToken, const std::string& amount,
                                       const std::string& contentId, const std::string& receiptId) {
    AppsFlyerManager::Instance().TrackRevenueEvent(eventToken, amount, "KRW", contentId, receiptId);
}

// Page 12 with func "Find" and tag "Shop" gives "Tutorial_Crash_12_Find_Shop"; with no tutorial
// open and no tag it is "Tutorial_Crash_-1_Find". It goes through SimpleEvent, so only live builds
// send it.
void LogManager::SendTutorialCrashEvent(const std::string& func, const std::string& tag) {
    auto tutorial = UIManager::Instance().tutorialUI;
    int page = tutorial ? tutorial->GetCurrrentTutorialId() : -1;
    SimpleEvent("Tutorial_Crash_" + std::to_string(page) + "_" + func + (tag.empty() ? "" : "_" + tag));
}
