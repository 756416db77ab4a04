#pragma once

#include "game/framework/Singleton.h"
#include "game/platform/services/Analytics.h"

/// Knows who invited the player, makes links to invite others, and tells those who advertise the game what came of it.
class AppsFlyerManager : public Pebblestone::Singleton<AppsFlyerManager> {
public:
    FIELDS(AppsFlyerManager, invate_link)

    std::string invate_link = "https://fernhollow.example/invite"; ///< the player's own, once there is one
    std::string invateUserID; ///< the number of the player who has invited this one, "" for nobody

    void GenerateAppsFlyerLink();

    void SimpleEvent(const std::string& eventToken) { _Send(eventToken); }
    void TrackCompleteRegistrationEvent() { _Send("af_complete_registration"); }
    void TrackLoginEvent();
    void TrackSubscribeEvent() { _Send("af_subscribe"); }
    void TrackAdClickEvent() { _Send("af_ad_click"); }
    void TrackAdViewEvent() { _Send("af_ad_view"); }
    void TrackRevenueEvent(double amount, const std::string& currency, const std::string& contentId,
                           const std::string& receiptId);

    void onConversionDataSuccess(const std::string& conversionData);

private:
    void onCreate() override;
    static void _Send(const std::string& event, const EventValues& values = {});
};
