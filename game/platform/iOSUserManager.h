#pragma once

#include "game/framework/Singleton.h"
#include "game/platform/services/AppleAccounts.h"

namespace engine {
class Text;
}

/// Signs the player in with an Apple ID, and notices when that no longer holds. Without Apple's services nobody is
/// signed in.
class iOSUserManager : public Pebblestone::Singleton<iOSUserManager> {
public:
    FIELDS(iOSUserManager, infoText)
    using Done = Callback<void(bool)>;

    OptionalRef<Text> infoText; ///< shows developers each step, when there is one

    static bool IsAvailable(); ///< on Apple's devices alone
    /// Forgets the user.
    void Init();
    void DoLogInWithApple(Done callEndAction);
    /// Signs in again without asking much, and starts the game over. A player for whom that fails stays signed out.
    void DoRevokeAppleUser(bool withRestart = true);

    bool IsSignedIn() const { return _signedIn; }
    const std::string& GetAppleUserId() const { return _user.id; }
    const std::string& GetAppleUserNickName() const { return _user.name; }
    const std::string& GetAppleUserToken() const { return _user.token; }

    void AddiOSUserInfoLog(const std::string& str);
    /// As that of the game loop, but also while there is no world.
    void CallAfterFrame(Callback<void()> callback);

private:
    void onCreate() override;

    void _AuthStateChanged();
    void _LoginCheck();
    void _CheckCredentialStatusForUserId(const std::string& appleUserId);
    void _OnCredentialState(AppleAccounts::CredentialState state, const std::string& error);
    void _DoQuickLogInWithApple(Done callEndAction);
    void _LogIn(AppleAccounts::Login kind, const std::string& step, Done callEndAction);
    void _OnSignIn(AppleAccounts::SignIn answer);

    AppleAccounts::User _user;
    bool _signedIn = false;
    bool _initAwait = false; ///< the player is being signed in again
};
