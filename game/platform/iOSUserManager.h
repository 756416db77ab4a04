#pragma once

#include "game/framework/Singleton.h"
#include "game/platform/services/AppleAccounts.h"

/// Signs the player in with an Apple ID, and notices when that no longer holds. Without Apple's services nobody is
/// signed in. A phone's own code calls the first three.
class iOSUserManager : public Pebblestone::Singleton<iOSUserManager> {
public:
    FIELDS(iOSUserManager)

    void Init();
    /// The service's user has changed, or the game has started.
    void CheckLogin();
    void DoLogInWithApple(Callback<void(bool)> callEndAction);

    bool IsSignedIn() const { return _signedIn; }
    const std::string& GetAppleUserId() const { return _user.id; }
    const std::string& GetAppleUserNickName() const { return _user.name; }

private:
    void _CheckCredentialStatusForUserId(const std::string& appleUserId);
    void DoRevokeAppleUser();
    void _LogIn(AppleAccounts::Login kind, Callback<void(bool)> callEndAction);

    AppleAccounts::User _user;
    bool _signedIn = false;
    bool _initAwait = false; ///< the player is being signed in again
};
