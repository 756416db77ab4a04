#include "game/shell/LoadUserInfo.h"

#include "game/Version.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/rules/Versions.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/IslandOwner.h"
#include "game/net/ServerInfo.h"
#include "game/net/ServerPopups.h"
#include "game/net/WASServerClient.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/platform/LogManager.h"
#include "game/platform/PlatformManager.h"
#include "game/shell/BTSLoadingUI.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(LoadUserInfo)

Routine LoadUserInfo::Execute() {
    co_await nextFrame();
    LogManager::SimpleEvent(DefsValue::LogToken::USER_LOAD_START);
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.LoadUserInfoInit();
    DecoDataInfo::Instance()->LoadDecoInfoInit();
    _loadingUI->UpdateLoading(0.75f);
    co_await nextFrame();

    _loadingUI->UpdateLoading(0.8f);
    WASServerClient& server = WASServerClient::Instance();
    const bool isHere = _CheckComparePlatformId();
    if (isHere && PlatformManager::Instance().changePlatformId) co_await server.coCheckChangePlatform();
    const bool loadData = !isHere || player.IsFirstLoginUser() || player.NeedsServerCopy();

    _loadingUI->UpdateLoading(0.82f);
    co_await server.coServerLogin({}, loadData);
    co_await server.GetDecoInfo({});
    // Saves of earlier versions may not have known whose they are. Or the island that a code had asked for has come,
    // and somebody else is signed in by now: only after the request above does the server take it for arrived.
    if (IslandOwner::belongsToAnother()) co_return StartOver();
    co_await nextFrame();

    _loadingUI->UpdateLoading(0.84f);
    DataObject::User& user = player.User;
    if (player.IsFirstLoginUser()) { // asked anew: a save may have come from the server
        player.FirstUserSetting();
        AppsFlyerManager::Instance().TrackCompleteRegistrationEvent();
    } else if (user.firstLoginTime == 0) {
        user.firstLoginTime = GameTimer::Instance().CurrentTime();
    }
    LogManager::SimpleEvent(DefsValue::LogToken::USER_LOAD_DONE);

    if (DefsFunc::VersionCheck(user.version)) co_return _StopForNewerVersion();
    user.version = gameVersion;
    player.SaveLocalUserData();
    Leave(false);
}

void LoadUserInfo::Leave(bool isError) {
    LogManager::SetUserId(LocalUserInfo::Instance()->User.guid);
    BTSProcessor::Leave(isError);
}

bool LoadUserInfo::_CheckComparePlatformId() {
    if (IslandOwner::belongsToAnother()) {
        WASServerClient::Instance().ServerLogout();
        GameTimer::Instance().StopSyncServerTime();
    }
    return IslandOwner::settle();
}

/// The save must not be changed by a game that does not know all of it.
void LoadUserInfo::_StopForNewerVersion() {
    _loadingUI->UpdateVersionText();
    StopAt("local_check_low_version_title", "local_check_low_version_desc", ServerInfo::Instance().GetMarketURL());
}
