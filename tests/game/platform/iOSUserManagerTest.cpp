/*
 * Takes iOSUserManager through sign-in, the check of a stored Apple ID and a revocation, against
 * the answers of FakeApple. The results are read from three places: the callback, what
 * Platform_IOS reports as the account, and the trace that the manager writes into infoText.
 * begin() gives each case a fresh manager and a fresh fake, so no case inherits an account from
 * the one before; the store is kept between cases.
 */
#include "engine/store/Store.h"
#include "engine/ui/Text.h"
#include "game/desktop/LocalGameServices.h"
#include "game/platform/Platform_IOS.h"
#include "tests/game/platform/FakeApple.h"
#include "tests/game/ui/UITest.h"

namespace {

class iOSUserManagerTest : public UITest {
protected:
    iOSUserManagerTest() { deviceServices().games = std::make_unique<LocalGameServices>(); }
    ~iOSUserManagerTest() override {
        FakeApple::remove();
        store().clear();
    }

    FakeApple& begin() {
        FakeApple& apple = FakeApple::install();
        // The trace needs a text to go to, and the new manager has none until it is given one
        // here.
        iOSUserManager::Instance().infoText = &Object::make("trace", canvas).add<Text>();
        return apple;
    }
    static std::string lastStep() {
        std::string trace = iOSUserManager::Instance().infoText->text();
        // Takes what follows the last bracket. Without any bracket rfind() gives npos, and adding
        // 1 wraps to 0, so the whole text is returned.
        return trace.substr(trace.rfind(']') + 1);
    }

    Platform_IOS platform;
};

using SignIn = AppleAccounts::SignIn;
using State = AppleAccounts::CredentialState;

} // namespace

TEST_F(iOSUserManagerTest, SignsInWhenAllAgree) {
    struct Case {
        bool agrees;
        SignIn outcome;
        const char *heard, *step;
    };
    // Success comes last, since the store is checked after the loop. In the first case Apple's
    // login is declined, so the outcome Done is never reached.
    for (const Case& c :
         {Case{false, SignIn::Done, "no ", "DoLogInWithApple Fail : declined"},
          Case{true, SignIn::NotStarted, "no ", "Apple Login UnKnownError"},
          Case{true, SignIn::Cancelled, "no ", "Apple Login authTask.IsCanceled"},
          Case{true, SignIn::Failed, "no ", "Apple Login authTask.IsFaulted"},
          Case{true, SignIn::Done, "yes pimPimsecret", "Apple User signed in successfully: Pim (pim)"}}) {
        FakeApple& apple = begin();
        apple.agrees = c.agrees;
        apple.outcome = c.outcome;
        iOSUserManager::Instance().DoLogInWithApple([this](bool good) { heard = good ? "yes " : "no "; });
        // Joins answer, id, name and token, so a failure must leave all three of the account's
        // texts empty: only success gives "yes " + "pim" + "Pim" + "secret".
        EXPECT_EQ(std::exchange(heard, "") + platform.Id() + platform.NickName() + platform.Token(), c.heard);
        EXPECT_EQ(lastStep(), c.step);
    }
    EXPECT_EQ(store().text("AppleUserId"), "apple-pim");
}

TEST_F(iOSUserManagerTest, AnAppleIdHoldsUntilItIsRevokedAndNoSaveIsLostOverIt) {
    struct Case {
        bool hasUser, isStored;
        State state;
        const char *id, *step;
    };
    // Cases that expect another login must use this very pointer, as the check on LoadingUI below
    // compares addresses and not text.
    const char* triedAgain = "DoQuickLogInWithApple success : False";
    // Only a known user with a stored and authorized ID is signed in. A revoked ID, or a user and
    // an ID of which one is missing, leads to another login. NotFound and Unreadable just leave
    // the player signed out.
    for (const Case& c :
         {Case{true, true, State::Authorized, "pim", "Signed in : Pim (pim)"},
          Case{true, true, State::NotFound, "", "NotFound"},
          Case{true, true, State::Unreadable, "", "Error while trying to get credential state : no network"},
          Case{true, true, State::Revoked, "", triedAgain}, Case{true, false, State::Authorized, "", triedAgain},
          Case{false, true, State::Authorized, "", triedAgain},
          Case{false, false, State::Authorized, "", "_LoginCheck 5"}}) {
        SCOPED_TRACE(c.step);
        FakeApple& apple = begin();
        // Makes the renewed login fail, so the cases that try it end without an account.
        apple.agrees = false;
        apple.state = c.state;
        if (c.hasUser) apple.known = FakeApple::pim;
        c.isStored ? store().set("AppleUserId", "apple-pim") : store().remove("AppleUserId");
        store().set("JsonDev3_User", "the save");

        // Starts the check, so the user and the store must be ready before it.
        apple.changed();
        EXPECT_EQ(screens->IsOpen(E_UIType::LoadingUI), c.step == triedAgain);
        wait(0.1f);
        EXPECT_FALSE(screens->IsOpen(E_UIType::LoadingUI));
        EXPECT_EQ(platform.Id(), c.id);
        EXPECT_EQ(lastStep(), c.step);
        EXPECT_EQ(store().text("JsonDev3_User"), "the save");
    }
}

TEST_F(iOSUserManagerTest, ASilentServiceDoesNotKeepTheScreenCovered) {
    begin().isSilent = true;
    iOSUserManager::Instance().DoRevokeAppleUser();
    // One step before the limit the screen is still covered; the wait after it goes past the
    // limit, and the cover must go although Apple never answered.
    wait(longestWait - 1);
    EXPECT_TRUE(screens->IsOpen(E_UIType::LoadingUI));
    wait(2);
    EXPECT_FALSE(screens->IsOpen(E_UIType::LoadingUI));
}
