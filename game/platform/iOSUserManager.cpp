/*
 * Tracks whether the player's Apple sign-in still holds and recovers it when it does not. A change
 * reported by the account service leads through a login check to a credential query, whose answer
 * confirms the sign-in or starts a quick login behind a waiting cover. Full and quick logins share
 * one path: obtain a credential, store its user id, sign in with it, then report to the caller.
 * _initAwait spans the recovery and holds back further checks.
 */
#include "game/platform/iOSUserManager.h"

#include "engine/store/Store.h"
#include "engine/ui/Text.h"
#include "game/framework/Util.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/platform/services/DeviceServices.h"
#include "game/ui/words/Holds.h"

COMPONENT(iOSUserManager)

using CredentialState = AppleAccounts::CredentialState;
using SignIn = AppleAccounts::SignIn;

static constexpr const char* AppleUserIdKey = "AppleUserId";

// Dereferences the pointer untested, so IsAvailable() must hold; onCreate and _LogIn test it
// before their first use.
static AppleAccounts& accounts() { return *deviceServices().apple; }
static std::string described(const AppleAccounts::User& user) { return user.name + " (" + user.id + ")"; }

bool iOSUserManager::IsAvailable() { return bool(deviceServices().apple); }

void iOSUserManager::onCreate() {
    if (IsAvailable()) accounts().watchUser({this, &iOSUserManager::_AuthStateChanged});
}

// Clears only what is in memory. The id under AppleUserIdKey stays in the store, so a later check
// still finds it.
void iOSUserManager::Init() {
    _user = {};
    _signedIn = _initAwait = false;
}

// Whether an earlier sign-in still holds

void iOSUserManager::_AuthStateChanged() {
    AddiOSUserInfoLog("_AuthStateChanged 1 : " + accounts().user().value_or(AppleAccounts::User()).id);
    AddiOSUserInfoLog("_AuthStateChanged 2 : " + _user.id);
    if (!_initAwait) _LoginCheck(); // or the recovery's own sign-in would begin the next one
}

// With a user and a stored id, the credential's state is asked for. A user without a stored id, or
// an id stored or left in _user without a user, leads to recovery. With none of these nothing
// happens.
void iOSUserManager::_LoginCheck() {
    auto user = accounts().user();
    bool isStored = store().has(AppleUserIdKey);
    if (user) {
        AddiOSUserInfoLog("_LoginCheck 1");
        // Copied before the credential is confirmed, so the id can be read while IsSignedIn() is
        // still false.
        _user = *user;
        AddiOSUserInfoLog(isStored ? "_LoginCheck 2" : "_LoginCheck 3");
        isStored ? _CheckCredentialStatusForUserId(store().text(AppleUserIdKey)) : DoRevokeAppleUser();
    } else if (isStored || !_user.id.empty()) {
        AddiOSUserInfoLog("_LoginCheck 4");
        DoRevokeAppleUser();
    } else {
        AddiOSUserInfoLog("_LoginCheck 5");
    }
}

void iOSUserManager::_CheckCredentialStatusForUserId(const std::string& appleUserId) {
    AddiOSUserInfoLog("_CheckCredentialStatusForUserId : " + appleUserId);
    accounts().checkCredential(appleUserId, {this, &iOSUserManager::_OnCredentialState});
}

void iOSUserManager::_OnCredentialState(CredentialState state, const std::string& error) {
    switch (state) {
    case CredentialState::Revoked: return DoRevokeAppleUser();
    case CredentialState::Authorized: _signedIn = true; return AddiOSUserInfoLog("Signed in : " + described(_user));
    // Unlike Revoked this starts no new login, and _user keeps its values. Transferred leaves the
    // flag alone as well.
    case CredentialState::NotFound: _signedIn = false; return AddiOSUserInfoLog("NotFound");
    case CredentialState::Transferred: return;
    case CredentialState::Unreadable: // says nothing about the player: the save stays, and the next start asks again
        Init();
        return AddiOSUserInfoLog("Error while trying to get credential state : " + error);
    }
}

void iOSUserManager::DoRevokeAppleUser(bool) {
    AddiOSUserInfoLog("Revoked 1");
    _signedIn = false;
    _initAwait = true;
    // Runs whether the quick login works or not, so the cover goes and checks resume either way;
    // only success restarts the game. The callbacks hold it by copy because this method returns
    // before they run.
    auto ended = [this, cover = showWaiting(longestWait)](bool isSignedIn) {
        cover->release();
        AddiOSUserInfoLog(std::string("DoQuickLogInWithApple success : ") + (isSignedIn ? "True" : "False"));
        _initAwait = false;
        if (isSignedIn) Main::Instance().RestartGame(true);
    };
    CallAfterFrame([this, ended] {
        AddiOSUserInfoLog("Revoked 2");
        _DoQuickLogInWithApple({this, ended});
    });
}

// Signing in

void iOSUserManager::DoLogInWithApple(Done callEndAction) {
    _LogIn(AppleAccounts::Login::Full, "DoLogInWithApple", std::move(callEndAction));
}

void iOSUserManager::_DoQuickLogInWithApple(Done callEndAction) {
    _LogIn(AppleAccounts::Login::Quick, "DoQuickLogInWithApple", std::move(callEndAction));
}

void iOSUserManager::_LogIn(AppleAccounts::Login kind, const std::string& step, Done callEndAction) {
    AddiOSUserInfoLog(step);
    if (!IsAvailable()) return callEndAction(false);
    // The digest goes with the login and the raw text with the sign-in, so both must come from
    // this one string; the lambda keeps a copy until then.
    std::string rawNonce = Pebblestone::Util::GenerateRandomString(32);
    auto signedIn = [this, callEndAction](SignIn answer) {
        _OnSignIn(answer);
        callEndAction(answer == SignIn::Done);
    };
    auto loggedIn = [=, this](const std::optional<AppleAccounts::Credential>& credential, const std::string& error) {
        if (!credential) {
            AddiOSUserInfoLog(step + " Fail : " + error);
            return callEndAction(false);
        }
        // Stored before signIn, because the change of user that follows may run _LoginCheck, which
        // would start a recovery if it found a user but no stored id.
        store().set(AppleUserIdKey, credential->userId);
        accounts().signIn(*credential, rawNonce, {this, signedIn});
    };
    accounts().login(kind, Pebblestone::Util::GenerateSHA256NonceFromRawNonce(rawNonce), {this, loggedIn});
}

void iOSUserManager::_OnSignIn(SignIn answer) {
    // Leaves before _signedIn is assigned, so an attempt that did not start keeps the earlier
    // state. The other answers overwrite it.
    if (answer == SignIn::NotStarted) return AddiOSUserInfoLog("Apple Login UnKnownError");
    _signedIn = answer == SignIn::Done;
    if (answer == SignIn::Cancelled) return AddiOSUserInfoLog("Apple Login authTask.IsCanceled");
    if (answer == SignIn::Failed) return AddiOSUserInfoLog("Apple Login authTask.IsFaulted");
    _user = accounts().user().value();
    AddiOSUserInfoLog("Apple User signed in successfully: " + described(_user));
}

void iOSUserManager::AddiOSUserInfoLog(const std::string& str) {
    if (infoText) infoText->setText(infoText->text() + "\n[iOS AUTH]" + str);
}

void iOSUserManager::CallAfterFrame(Callback<void()> callback) {
    GamePlayManager::_FrameRoutine(*this, std::move(callback));
}
