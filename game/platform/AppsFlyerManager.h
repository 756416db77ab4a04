#pragma once

#include "game/framework/Singleton.h"
#include "game/platform/services/Attribution.h"

/// Knows who invited the player, makes links to invite others, and tells those who advertise the game what came of it.
class AppsFlyerManager : public Pebblestone::Singleton<AppsFlyerManager>, public AttributionListener {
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
    /// All purchases are one event, whatever their token.
    void TrackRevenueEvent(const std::string& eventToken, const std::string& amount, const std::string& currency,
                           const std::string& contentId, const std::string& receiptId);

    void onConversionDataSuccess(const std::string& conversionData) override;
    void onInviteLinkGenerated(const std::string& link) override;
    // These are only logged. No link opens anything in the game.
    void onConversionDataFail(const std::string& error) override { _Log("onConversionDataFail", error); }
    void onAppOpenAttribution(const std::string& attributionData) override {
        _Log("onAppOpenAttribution", attributionData);
    }
    void onAppOpenAttributionFailure(const std::string& error) override { _Log("onAppOpenAttributionFailure", error); }
    void onInviteLinkGeneratedFailure(const std::string& error) override {
        _Log("onInviteLinkGeneratedFailure", error);
    }
    void onOpenStoreLinkGenerated(const std::string& link) override { _Log("onOpenStoreLinkGenerated", link); }
    void OnDeepLink(const DeepLink& link) override;

private:
    void onCreate() override;
    void onDestroy() override;
    static void _Send(const std::string& event, const EventValues& values = {});
    static void _Log(const std::string& tag, const std::string& text);
};
