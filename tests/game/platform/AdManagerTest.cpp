#include "game/platform/AdManager.h"

#include "engine/store/Store.h"
#include "game/net/ServerInfo.h"
#include "game/platform/RemoteConfigManager.h"
#include "game/platform/desktop/HostedConfig.h"
#include "game/platform/desktop/HouseAds.h"
#include "game/platform/services/DeviceServices.h"
#include "tests/game/ui/UITest.h"

namespace {

/// Does what the test says, and writes what it hears.
struct FakeNetwork : AdNetwork {
    void updateConsent(bool, Callback<void(ConsentState)> answered) override { answered(state); }
    void askConsent(Callback<void()> answered) override { form = answered; }
    AdConsent consent() const override { return choice; }
    bool mustOfferChange() const override { return true; }
    void start(const AdConsent& consent, Callback<void()> started) override {
        told += consent.personal ? "personal " : "plain ";
        started();
    }
    void load(AdKind kind, const std::string&, Callback<void(std::shared_ptr<LoadedAd>)> answered) override {
        if (kind == AdKind::Rewarded) loads++;
        answered(hasAds ? std::make_shared<Ad>() : nullptr);
    }
    void loadBanner(const std::string&, Callback<void(bool)>) override {}
    void showBanner(bool) override {}

    struct Ad : LoadedAd {
        void show(AdEvents) override {}
    };
    ConsentState state = ConsentState::Settled;
    AdConsent choice{.ads = true, .personal = true};
    Callback<void()> form;
    std::string told;
    bool hasAds = true;
    int loads = 0;
};

class AdManagerTest : public UITest {
protected:
    AdManagerTest() {
        canvas->add<ServerInfo>();
        deviceServices().ads = std::make_unique<FakeNetwork>();
    }
    ~AdManagerTest() override {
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
    EXPECT_FALSE(ads.Initialized());

    ads.Init(); // the next boot
    network().choice.ads = true;
    network().form();
    EXPECT_TRUE(ads.Initialized());
    network().choice.personal = true;
    ads.RequestGDPRByOption();
    network().form();
    EXPECT_EQ(network().told, "plain personal ");
}

TEST_F(AdManagerTest, LoadsAgainEverMoreSlowly) {
    network().hasAds = false;
    ads.Init();
    EXPECT_EQ(network().loads, 3);
    auto loadsWithin = [&](double seconds) {
        int before = network().loads;
        clocks().skip(seconds);
        wait(0.1f);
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

TEST_F(AdManagerTest, SwitchesFromAfarCountFromTheirVersionOn) {
    struct Case {
        const char* config;
        bool isBannerOn, isInterstitialOn;
        int seconds;
    };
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
        EXPECT_EQ(ads.isBannerOn, c.isBannerOn) << c.config;
        EXPECT_EQ(ads.isInterstitialOn, c.isInterstitialOn) << c.config;
        EXPECT_EQ(ads.InterstitialOnTime, c.seconds) << c.config;
    }
    settings().remove("remoteConfig");
}
