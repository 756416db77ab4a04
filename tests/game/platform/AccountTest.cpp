/*
 * Signs in and out and keeps a saved game through Platform_AOS, with LocalGameServices answering
 * for the device. Answers come through hear(), which adds one word to heard for each call, so a
 * test checks their number and order as well as their outcome. An answer planned as wrong spoils
 * one request, and the next one succeeds.
 */
#include "engine/app/App.h"
#include "engine/math/Secure.h"
#include "engine/store/Store.h"
#include "game/desktop/Answers.h"
#include "game/desktop/LocalGameServices.h"
#include "game/platform/PlatformManager.h"
#include "game/platform/Platform_AOS.h"
#include "game/platform/Platform_Editor.h"
#include "game/platform/services/DeviceServices.h"
#include "game/state/LocalUserInfo.h"
#include "tests/game/ui/UITest.h"

namespace {

class AccountTest : public UITest {
protected:
    AccountTest() {
        canvas->add<LocalUserInfo>();
        deviceServices().games = std::make_unique<LocalGameServices>();
    }
    ~AccountTest() override {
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
    PlatformManager& platform = PlatformManager::Instance();
    platform.SetPlatform(std::make_unique<Platform_AOS>());
    answers().plan("signIn", "wrong");
    platform.Login(hear(), false);
    wait(0.1f);
    // No wait comes before the check, so this second "no" must come at once: after a failure, an
    // unforced login does not try to sign in again.
    platform.Login(hear(), false);
    EXPECT_EQ(heard, "no no ");
    EXPECT_EQ(platform.ID(), "");

    platform.Login(hear(), true); // a wish of the player's own
    wait(0.1f);
    EXPECT_EQ(heard, "no no yes ");
    EXPECT_EQ(platform.ID(), hexDigits(sha256(platform.Token()))) << "which the server checks";
    EXPECT_EQ(platform.LegacyID(), platform.ID());

    platform.Logout({});
    platform.Login(hear(), false);
    EXPECT_EQ(heard, "no no yes no ") << "although the device is still signed in";
    EXPECT_EQ(platform.ID() + platform.Token(), "");
    EXPECT_FALSE(platform.IsLogin());
    // Takes the Android platform out of the shared manager, or later tests would sign in through
    // it.
    platform.SetPlatform(std::make_unique<Platform_Editor>());
}

TEST_F(AccountTest, TheAccountKeepsASavedGame) {
    Platform_AOS platform;
    // Four calls listen in this test but heard ends with three words, as a save without an account
    // never answers.
    platform.Save(hear()); // nobody is signed in
    platform.Login({}, false);
    wait(0.1f);
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.LoadUserInfoInit();
    player.User.gold = "4711";
    platform.Save(hear());
    wait(0.1f);
    // Differs from the saved 4711, so it shows both that the failed load leaves the gold alone and
    // that the good one brings it back.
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
