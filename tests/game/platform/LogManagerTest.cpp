/*
 * Checks which events reach the analytics and attribution services for each kind of build, and how
 * invitations carry the player's number. Both services are replaced by ones that write into the
 * text sent, where the mark in front tells who heard the event: # for analytics, @ for
 * attribution. sentIn() sends the same three events each time, so its results can be compared
 * directly.
 */
#include "game/platform/LogManager.h"

#include "game/desktop/LoggedServices.h"
#include "game/framework/loop/Main.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/platform/PushNotiManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/state/LocalUserInfo.h"
#include "tests/game/ui/UITest.h"

namespace {

std::string sent;

// Writes the mark, the event and then its values without their names: the ad event with unit "top"
// becomes "#ad:top".
template <class Service, char mark> struct Hearing : Service {
    void send(const std::string& event, const EventValues& values) override {
        sent += mark + event;
        for (auto& [name, value] : values) sent += ":" + value;
    }
};

class LogManagerTest : public UITest {
protected:
    LogManagerTest() {
        // AppsFlyerManager is destroyed before the services change, so the next Instance() is made
        // with the new ones in place.
        AppsFlyerManager::Instance().object().destroyNow();
        deviceServices().analytics = std::make_unique<Hearing<LoggedAnalytics, '#'>>();
        deviceServices().attribution = std::make_unique<Hearing<LoggedAttribution, '@'>>();
    }
    ~LogManagerTest() override {
        AppsFlyerManager::Instance().object().destroyNow();
        deviceServices().analytics = std::make_unique<LoggedAnalytics>();
        deviceServices().attribution = std::make_unique<LoggedAttribution>();
    }

    static std::string sentIn(BuildType build) {
        Main::Instance().buildType = build;
        LogManager::SendTutorialCrashEvent("hand", "");
        LogManager::OnAnalyticsLogEvent("level", "to", 7);
        LogManager::ArrayEvent("ad", {{"unit", "top"}});
        Main::Instance().object().destroyNow(); // before it starts the game
        // Empties sent as it returns it, so that a second call in the same test starts from
        // nothing.
        return std::exchange(sent, "");
    }

    LocalUserInfo& player = canvas->add<LocalUserInfo>();
};

} // namespace

TEST_F(LogManagerTest, PlainEventsAreOnlyThoseOfPlayers) {
    PushNotiManager& push = canvas->add<PushNotiManager>();
    // Before _InitFirebase() the "level" event and the analytics half of the tutorial event are
    // dropped, while "ad" gets through.
    EXPECT_EQ(sentIn(BuildType::Live), "@Tutorial_Crash_-1_hand#ad:top") << "the service that counts has not started";
    push._InitFirebase();
    wait(0.1f);
    EXPECT_EQ(sentIn(BuildType::Live), "@Tutorial_Crash_-1_hand#Tutorial_Crash_-1_hand#level:7#ad:top");
    // A QA build sends the tutorial event to neither service, but the other two still go out.
    EXPECT_EQ(sentIn(BuildType::QA), "#level:7#ad:top");
}

TEST_F(LogManagerTest, AnInvitationNamesThePlayersNumberAndNotTheAccount) {
    AppsFlyerManager& invitations = AppsFlyerManager::Instance();
    player.User.user_idx = 42;
    player.User.guid = "the-account";
    invitations.GenerateAppsFlyerLink();
    wait(0.1f);
    EXPECT_TRUE(invitations.invate_link.ends_with("customerID=42")) << invitations.invate_link;

    // The referrer arrives as the JSON number 7 and is kept as text. Data that is no JSON, or that
    // names no referrer, leaves the host empty and must not throw.
    for (auto [data, host] :
         {std::pair("no JSON", ""), {R"({"af_status":"Organic"})", ""}, {R"({"af_referrer_customer_id":7})", "7"}}) {
        invitations.onConversionDataSuccess(data);
        EXPECT_EQ(invitations.invateUserID, host);
    }
}
