/*
 * Drives AdManager against an ad network that answers within the call, so that consent, loading,
 * showing and reward can be stepped through by hand. A test sets the fields of FakeNetwork, calls
 * the manager and then plays the network's part: form() ends the consent form, and the events in
 * Ad::shown close or pay for the ad shown last. Time moves with clocks().skip(), and a wait after
 * it lets the manager notice.
 */
#include "game/platform/AdManager.h"

#include "engine/object/Frames.h"
#include "engine/store/Store.h"
#include "game/desktop/HostedConfig.h"
#include "game/desktop/HouseAds.h"
#include "game/net/ServerInfo.h"
#include "game/platform/RemoteConfigManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/rewards/Ads.h"
#include "tests/game/net/ServerTest.h"

namespace {

/// Does what the test says, and writes what it hears.
struct FakeNetwork : AdNetwork {
    void updateConsent(bool, Callback<void(ConsentState)> answered) override { answered(state); }
    // Keeps the callback instead of calling it, so the form stays open until the test calls
    // form().
    void askConsent(Callback<void()> answered) override { form = answered; }
    AdConsent consent() const override { return choice; }
    bool mustOfferChange() const override { return true; }
    void start(Callback<void()> started) override { started(); }
    void tellPartners(const AdConsent& consent) override { told += consent.personal ? "personal " : "plain "; }
    void load(AdKind kind, const std::string&, Callback<void(std::shared_ptr<LoadedAd>)> answered) override {
        if (kind == AdKind::Rewarded) loads++;
        answered(hasAds ? std::make_shared<Ad>() : nullptr);
    }
    std::unique_ptr<BannerView> makeBanner(const std::string&) override { return nullptr; }

    struct Ad : LoadedAd {
        bool canShow() const override { return clocks().real() < expires; }
        // Keeps the events before it reports the opening, so shown already belongs to this ad when
        // the callback runs. All ads share it, and the last one shown wins.
        void show(AdEvents events) override { (shown = events).opened(); }
        inline static AdEvents shown;
        // An ad lasts an hour from its making; once exactly 3600 seconds have passed, canShow() is
        // false, as the comparison is strict.
        double expires = clocks().real() + 3600;
    };
    ConsentState state = ConsentState::Settled;
    AdConsent choice{.ads = true, .personal = true};
    Callback<void()> form;
    std::string told;
    bool hasAds = true;
    int loads = 0;
};

class AdManagerTest : public ServerTest {
protected:
    AdManagerTest() { deviceServices().ads = std::make_unique<FakeNetwork>(); }
    ~AdManagerTest() override {
        // The manager goes before its network does, so that none started on the fake lives on into
        // the next test.
        ads.object().destroyNow();
        deviceServices().ads = std::make_unique<HouseAds>();
    }
    FakeNetwork& network() { return static_cast<FakeNetwork&>(*deviceServices().ads); }

    AdManager& ads = AdManager::Instance();
};

} // namespace

TEST_F(AdManagerTest, TheNetworkHearsWhatThePlayerAllows) {
    network().state = ConsentState::ToBeAsked;
    network().choice = {};
    ads.Init();
    EXPECT_TRUE(ads.IsAskingConsent());
    network().form(); // without any consent
    EXPECT_FALSE(ads.IsAskingConsent());
    EXPECT_FALSE(ads.Initialized() || ads.IsStarting() || player->isTerms());

    ads.Init(); // the next boot
    network().choice.ads = true;
    // Consent to ads without personal ones makes the network hear "plain"; the form opened from
    // the options below then adds "personal".
    network().form();
    EXPECT_TRUE(ads.Initialized() && player->isTerms());
    network().choice.personal = true;
    ads.RequestGDPRByOption();
    network().form();
    EXPECT_EQ(network().told, "plain personal ");
}

TEST_F(AdManagerTest, LoadsAgainEverMoreSlowly) {
    network().hasAds = false;
    ads.Init();
    EXPECT_EQ(network().loads, 3);
    // Gives the loads made in one stretch, not their total. The clock jumps in one go, so the
    // checks ask only whether there were none or some.
    auto loadsWithin = [&](double seconds) {
        int before = network().loads;
        clocks().skip(seconds);
        wait(2);
        return network().loads - before;
    };
    EXPECT_EQ(loadsWithin(1), 0);
    EXPECT_GT(loadsWithin(8), 0);
    loadsWithin(64);
    EXPECT_EQ(loadsWithin(30), 0);
    network().hasAds = true;
    loadsWithin(64);
    EXPECT_TRUE(ads.HasAvaliableAd());
}

TEST_F(AdManagerTest, AnAdThatLedOutOfTheGameCountsAfterHalfAMinute) {
    ASSERT_TRUE(login());
    ads.Init();
    // Ten seconds away earn nothing, thirty earn the reward. The ad says nothing after it has
    // opened, so the manager must decide by the time away, and it does so only a moment after the
    // game is back.
    for (auto [secondsAway, rewards] : {std::pair(10, 0), {30, 1}}) {
        int heard = 0;
        ads.ShowRewardedVideoAd(
            [&](const AdResult& result) { heard += result.resultType == AdResultType::SUCCESS_REWARD; });
        ads.ShowRewardedVideoAd([](const AdResult&) { ADD_FAILURE() << "one at a time"; });
        frames().pause(true);
        clocks().skip(secondsAway);
        frames().pause(false);
        EXPECT_TRUE(ads.IsShowingAD()) << "it may yet say what became of it";
        clocks().skip(2.5);
        wait(2);
        EXPECT_FALSE(ads.IsShowingAD());
        EXPECT_EQ(heard, rewards);
    }
}

TEST_F(AdManagerTest, AdsThatGrewOldMakeRoom) {
    ASSERT_TRUE(login());
    ads.Init();
    clocks().skip(3601);
    EXPECT_FALSE(ads.HasAvaliableAd());
    // With nothing fit to show, a popup opens instead, and by then fresh ads have been loaded,
    // since the fake delivers them at once.
    ads.ShowRewardedVideoAd({});
    EXPECT_TRUE(UIManager::Instance().IsOpen(E_UIType::GuidePopUpUI));
    EXPECT_TRUE(ads.HasAvaliableAd());
}

TEST_F(AdManagerTest, SwitchesFromAfarCountFromTheirVersionOn) {
    struct Case {
        const char* config;
        bool isBannerOn, isInterstitialOn;
        int seconds;
    };
    // Each case starts from banner on, interstitial off and 60 seconds. Without config_ver nothing
    // changes, even where a switch is given. With 1.0.0 the text "true" counts as true and 90.7 is
    // cut to 90. With 9.9.9 both switches end up off although they are sent as on.
    for (const Case& c :
         {Case{"", true, false, 60}, Case{R"({"isOnInterstitial":true})", true, false, 60},
          Case{R"({"config_ver":"1.0.0","isOnInterstitial":"true","InterstitialOnTime":90.7})", true, true, 90},
          Case{R"({"config_ver":"1.0.0","isOnBanner":false})", false, false, 60},
          Case{R"({"config_ver":"9.9.9","isOnBanner":true,"isOnInterstitial":true})", false, false, 60}}) {
        settings().set("remoteConfig", c.config);
        deviceServices().config = std::make_unique<HostedConfig>();
        ads.isBannerOn = true;
        ads.isInterstitialOn = false;
        ads.InterstitialOnTime = 60;
        RemoteConfigManager::Instance().Init();
        RemoteConfigManager::Instance().object().destroyNow(); // before it has fetched others
        EXPECT_EQ(ads.isBannerOn, c.isBannerOn) << c.config;
        EXPECT_EQ(ads.isInterstitialOn, c.isInterstitialOn) << c.config;
        EXPECT_EQ(ads.InterstitialOnTime, c.seconds) << c.config;
    }
    settings().set("remoteConfig", R"({"CountryCode":82,"IsPayment":true})");
    deviceServices().config = std::make_unique<HostedConfig>();
    using Key = RemoteConfigManager::eRemoteConfig;
    // The getters need no config_ver to give a value, and a key that is absent reads as empty
    // text.
    EXPECT_EQ(RemoteConfigManager::GetConfigIntValue(Key::CountryCode), 82);
    EXPECT_TRUE(RemoteConfigManager::GetConfigBoolValue(Key::IsPayment));
    EXPECT_EQ(RemoteConfigManager::GetConfigStringValue(Key::config_ver), "");
    settings().remove("remoteConfig");
    deviceServices().config = std::make_unique<HostedConfig>();
}

TEST_F(AdManagerTest, WhoWaitsForAnAdHearsWhetherItWasWatched) {
    ASSERT_TRUE(login());
    ads.Init();
    for (bool isPaid : {false, true}) {
        Answer<bool> watched = watchAd();
        EXPECT_TRUE(watchAd().over()) << "one at a time";
        FakeNetwork::Ad::shown.closed();
        wait(10);
        // The payment comes after the ad was closed and a further wait, and still counts, so the
        // manager may not answer as soon as an ad closes.
        if (isPaid) FakeNetwork::Ad::shown.paid({});
        clocks().skip(2);
        wait(2);
        EXPECT_TRUE(watched.over());
        EXPECT_EQ(watched.await_resume(), isPaid);
    }
}
