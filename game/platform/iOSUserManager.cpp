#include "game/platform/iOSUserManager.h"

#include "engine/store/Store.h"
#include "game/framework/Util.h"
#include "game/platform/services/DeviceServices.h"
#include "game/shell/Main.h"
#include "game/ui/UIManager.h"

COMPONENT(iOSUserManager)

static constexpr const char* AppleUserIdKey = "AppleUserId";

static AppleAccounts& accounts() { return *deviceServices().apple; }

void iOSUserManager::Init() {
    _user = {};
    _signedIn = _initAwait = false;
}

void iOSUserManager::CheckLogin() {
    if (_initAwait) return;
    auto user = accounts().user();
    if (user) _user = *user;
    if (user && store().has(AppleUserIdKey))
        _CheckCredentialStatusForUserId(store().text(AppleUserIdKey));
    else if (user || !_user.id.empty() || store().has(AppleUserIdKey))
        DoRevokeAppleUser();
}

/// An answer that can't be read says nothing about the player: the save stays, and the next start asks again.
void iOSUserManager::_CheckCredentialStatusForUserId(const std::string& appleUserId) {
    accounts().checkCredential(appleUserId, {this, [this](AppleAccounts::CredentialState state) {
                                                 _signedIn = state == AppleAccounts::CredentialState::Authorized;
                                                 if (state == AppleAccounts::CredentialState::Revoked)
                                                     DoRevokeAppleUser();
                                             }});
}

/// Signs in again without asking much. A player for whom that fails stays signed out.
void iOSUserManager::DoRevokeAppleUser() {
    UIManager::Instance().ShowLoadingIndicator(true);
    _signedIn = false;
    _initAwait = true;
    _LogIn(AppleAccounts::Login::Quick, {this, [this](bool isSignedIn) {
                                             _initAwait = false;
                                             UIManager::Instance().ShowLoadingIndicator(false);
                                             if (isSignedIn) Main::Instance().RestartGame(true);
                                         }});
}

void iOSUserManager::DoLogInWithApple(Callback<void(bool)> callEndAction) {
    _LogIn(AppleAccounts::Login::Full, std::move(callEndAction));
}

void iOSUserManager::_LogIn(AppleAccounts::Login kind, Callback<void(bool)> callEndAction) {
    std::string rawNonce = Pebblestone::Util::GenerateRandomString(32);
    auto signedIn = [this, callEndAction](const std::optional<AppleAccounts::User>& user) {
        _signedIn = user.has_value();
        if (user) _user = *user;
        callEndAction(_signedIn);
    };
    auto loggedIn = [this, rawNonce, callEndAction,
                     signedIn](const std::optional<AppleAccounts::Credential>& credential) {
        if (!credential) return callEndAction(false);
        store().set(AppleUserIdKey, credential->userId);
        accounts().signIn(*credential, rawNonce, {this, signedIn});
    };
    accounts().login(kind, Pebblestone::Util::GenerateSHA256NonceFromRawNonce(rawNonce), {this, loggedIn});
}
