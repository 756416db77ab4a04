/*
 * Runs the boot step that has the server check the version, starts push messages, the platform and
 * the remote configuration, and then signs the player in. Execute moves from one wait to the next,
 * while the two callbacks set the flags it looks at or end the step. The sign-in is settled by its
 * answer or by the time limit, whichever lowers _bCheckLoginTimer first.
 */
#include "game/shell/PlatformLogin.h"

#include "game/data/definitions/LogToken.h"
#include "game/net/WASServerClient.h"
#include "game/platform/AdManager.h"
#include "game/platform/LogManager.h"
#include "game/platform/PlatformManager.h"
#include "game/platform/PushNotiManager.h"
#include "game/platform/RemoteConfigManager.h"
#include "game/shell/BTSLoadingUI.h"

COMPONENT(PlatformLogin)

/// Goes on after `seconds` at the latest.
template <class Condition> static auto untilAtMost(double seconds, Condition condition) {
    // The end is worked out once, when the wait is made: at 12 with 5 seconds it gives up at 17.
    // Both values are captured by copy because the wait outlives this call.
    return until([condition, end = clocks().engine() + seconds] { return condition() || clocks().engine() >= end; });
}

Routine PlatformLogin::Execute() {
    constexpr double forAService = 5, forTheSignIn = 30;
    PushNotiManager& push = *PushNotiManager::Instance();
    const AdManager& ads = AdManager::Instance();

    WASServerClient::Instance().VersionCheck({this, &PlatformLogin::_OnVersionChecked});
    _loadingUI->UpdateLoading(0.52f);
    // This wait has no time limit: a version that is turned down never passes it, and
    // _OnVersionChecked leaves with an error instead.
    co_await until([&] { return _isVersionAble && !ads.IsAskingConsent(); }); // the form asks about news, too

    _loadingUI->UpdateLoading(0.55f);
    push.Init();
    co_await untilAtMost(forAService, [&] { return push.IsReady(); });
    _loadingUI->UpdateLoading(0.59f);
    LogManager::SimpleEvent(DefsValue::LogToken::PF_LOGIN_START);
    _loadingUI->UpdateLoading(0.6f);
    PlatformManager::Instance().Init();
    co_await nextFrame();

    _loadingUI->UpdateLoading(0.63f);
    // Ads that are slow to start hold up the boot for five seconds at most. If the consent form is
    // open when those are over, the wait begins again.
    do co_await untilAtMost(forAService, [&] { return !ads.IsStarting(); });
    while (ads.IsAskingConsent()); // the player has all the time there is

    RemoteConfigManager::Instance().Init();
    _loadingUI->UpdateLoading(0.65f);
    // Raised before Login, since an answer that came at once would be ignored with the flag still
    // down.
    _bCheckLoginTimer = true;
    PlatformManager::Instance().Login({this, &PlatformLogin::_AuthenticateCallback}, false);
    co_await engineSeconds(forTheSignIn);
    if (std::exchange(_bCheckLoginTimer, false)) Leave(true);
}

void PlatformLogin::_OnVersionChecked(bool isAble) {
    _isVersionAble = isAble;
    if (!isAble) Leave(true);
}

/// Whoever is not signed in plays as a guest.
void PlatformLogin::_AuthenticateCallback(bool) {
    // An answer after the time limit is dropped, because Execute has already left by then.
    if (!std::exchange(_bCheckLoginTimer, false)) return;
    LogManager::SimpleEvent(DefsValue::LogToken::PF_LOGIN_DONE);
    Leave(false);
}
