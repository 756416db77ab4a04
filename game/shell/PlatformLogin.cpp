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
    return until([condition, end = clocks().engine() + seconds] { return condition() || clocks().engine() >= end; });
}

Routine PlatformLogin::Execute() {
    _loadingUI->UpdateLoading(0.52f);
    WASServerClient::Instance().VersionCheck({this, [this](bool able) {
                                                  _isVersionAble = able;
                                                  if (!able) StopWithoutNetwork();
                                              }});
    co_await until([this] { return _isVersionAble; });

    _loadingUI->UpdateLoading(0.55f);
    LogManager::SimpleEvent(DefsValue::LogToken::PF_LOGIN_START);
    PushNotiManager& push = *PushNotiManager::Instance();
    push.Init();
    PlatformManager::Instance().Init();
    co_await until([] { return !AdManager::Instance().IsAskingConsent(); });
    co_await untilAtMost(5, [&push] { return push.IsReady() && AdManager::Instance().Initialized(); });

    _loadingUI->UpdateLoading(0.65f);
    RemoteConfigManager::Instance().Init();
    PlatformManager::Instance().Login({this, [this](bool) { _isAnswered = true; }}, false);
    co_await untilAtMost(30, [this] { return _isAnswered; });
    if (!_isAnswered) co_return StopWithoutNetwork();
    LogManager::SimpleEvent(DefsValue::LogToken::PF_LOGIN_DONE);
    Leave(0.7f);
}
