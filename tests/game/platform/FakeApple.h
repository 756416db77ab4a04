/*
 * Plays Apple's side of the sign-in for iOSUserManager. A test calls install(), sets the fields
 * that decide each answer, and then calls the manager or fires changed() as if the user had
 * changed. The nonce links the two steps: login() keeps the digest it is given, and signIn()
 * checks that the raw nonce hashes to it.
 */
#pragma once

#include "engine/math/Secure.h"
#include "game/platform/iOSUserManager.h"
#include "game/platform/services/DeviceServices.h"

#include <gtest/gtest.h>

/// Apple's services, which answer at once, or never, as the test says. Pim has an Apple ID.
struct FakeApple : AppleAccounts {
    /// With a manager that knows nobody yet.
    static FakeApple& install() {
        // The old manager has to go before the service is replaced, and the new one is made only
        // once the fake is in place, so that it works with this fake from the start.
        remove();
        deviceServices().apple = std::make_unique<FakeApple>();
        iOSUserManager::Instance();
        return static_cast<FakeApple&>(*deviceServices().apple);
    }
    static void remove() {
        iOSUserManager::Instance().object().destroyNow();
        deviceServices().apple = nullptr;
    }

    std::optional<User> user() const override { return known; }
    void watchUser(Callback<void()> listener) override { changed = listener; }
    void checkCredential(const std::string&, Callback<void(CredentialState, const std::string&)> answered) override {
        answered(state, "no network");
    }
    void login(Login, const std::string& nonce,
               Callback<void(const std::optional<Credential>&, const std::string&)> answered) override {
        digest = nonce;
        // The digest is kept, but the callback is never called, as with a service that hangs.
        if (isSilent) return;
        agrees ? answered(Credential{.userId = "apple-pim"}, "") : answered(std::nullopt, "declined");
    }
    void signIn(const Credential&, const std::string& rawNonce, Callback<void(SignIn)> answered) override {
        EXPECT_EQ(hexDigits(sha256(rawNonce)), digest);
        // Set before the answer, so that a manager which asks for user() inside the callback
        // already finds Pim.
        if (outcome == SignIn::Done) known = pim;
        answered(outcome);
    }

    inline static const User pim{"pim", "Pim", "secret"};
    std::optional<User> known;
    Callback<void()> changed;
    CredentialState state = CredentialState::Authorized;
    bool agrees = true, isSilent = false;
    SignIn outcome = SignIn::Done;
    std::string digest;
};
