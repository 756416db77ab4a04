#include "engine/app/App.h"
#include "engine/math/Secure.h"
#include "engine/store/Store.h"
#include "game/platform/Platform_AOS.h"
#include "game/platform/Platform_IOS.h"
#include "game/platform/desktop/Answers.h"
#include "game/platform/desktop/LocalGameServices.h"
#include "game/platform/iOSUserManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/state/LocalUserInfo.h"
#include "tests/game/ui/UITest.h"

namespace {

using Apple = AppleAccounts;

struct FakeApple : Apple {
    std::optional<User> user() const override { return known; }
    void checkCredential(const std::string&, Callback<void(CredentialState)> answered) override { answered(state); }
    void login(Login, const std::string& nonce, Callback<void(const std::optional<Credential>&)> answered) override {
        digest = nonce;
        agrees ? answered(Credential{.userId = "apple-pim"}) : answered(std::nullopt);
    }
    void signIn(const Credential&, const std::string& rawNonce,
                Callback<void(const std::optional<User>&)> answered) override {
        EXPECT_EQ(hexDigits(sha256(rawNonce)), digest);
        answered(User{"pim", "Pim"});
    }
    std::optional<User> known;
    CredentialState state = CredentialState::Authorized;
    bool agrees = true;
    std::string digest;
};

class AccountTest : public UITest {
protected:
    AccountTest() {
        canvas->add<LocalUserInfo>();
        deviceServices().games = std::make_unique<LocalGameServices>();
    }
    ~AccountTest() override {
        deviceServices().apple = nullptr;
        store().clear();
        settings().clear();
    }

    /// Writes what comes of it.
    Callback<void(bool)> hear() {
        return Callback<void(bool)>([this](bool good) { heard += good ? "yes " : "no "; });
    }
};

} // namespace

TEST_F(AccountTest, AGuestIsNotAskedAgain) {
    Platform_AOS platform;
    answers().plan("signIn", "wrong");
    platform.Login(hear(), false);
    wait(0.1f);
    platform.Login(hear(), false);
    EXPECT_EQ(heard, "no no ");
    EXPECT_EQ(platform.Id(), "");

    platform.Login(hear(), true); // a wish of the player's own
    wait(0.1f);
    EXPECT_EQ(heard, "no no yes ");
    EXPECT_EQ(platform.Id(), hexDigits(sha256(platform.Token()))) << "which the server checks";
    EXPECT_EQ(platform.LegacyId(), platform.Id());
}

TEST_F(AccountTest, TheAccountKeepsASavedGame) {
    Platform_AOS platform;
    platform.Save(hear()); // nobody is signed in
    platform.Login({}, false);
    wait(0.1f);
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.LoadUserInfoInit();
    player.User.gold = "4711";
    platform.Save(hear());
    wait(0.1f);
    player.User.gold = "1";
    answers().plan("savedGame", "wrong");
    platform.Load(hear());
    wait(0.1f);
    EXPECT_EQ(player.User.gold, "1");
    platform.Load(hear());
    wait(0.1f);
    EXPECT_EQ(player.User.gold, "4711");
    EXPECT_EQ(heard, "yes no yes ");
}

TEST_F(AccountTest, AnAppleIdHoldsUntilItIsRevoked) {
    deviceServices().apple = std::make_unique<FakeApple>();
    auto& apple = static_cast<FakeApple&>(*deviceServices().apple);
    iOSUserManager& manager = iOSUserManager::Instance();
    manager.Init();
    manager.DoLogInWithApple(hear());
    Platform_IOS platform;
    EXPECT_EQ(heard + platform.Id() + platform.NickName(), "yes pimPim");

    apple.known = Apple::User{"pim", "Pim"};
    apple.agrees = false;
    for (auto [state, isSignedIn] : {std::pair(Apple::CredentialState::Authorized, true),
                                     {Apple::CredentialState::Unreadable, false},
                                     {Apple::CredentialState::Authorized, true},
                                     {Apple::CredentialState::NotFound, false},
                                     {Apple::CredentialState::Revoked, false}}) {
        apple.state = state;
        store().set("JsonDev3_User", "the save");
        manager.CheckLogin();
        EXPECT_EQ(manager.IsSignedIn(), isSignedIn) << int(state);
        EXPECT_EQ(store().text("JsonDev3_User"), "the save") << int(state);
        EXPECT_FALSE(screens->IsOpen(E_UIType::LoadingUI));
    }
    EXPECT_EQ(platform.Id(), "");
}
