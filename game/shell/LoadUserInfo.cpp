#include "game/shell/LoadUserInfo.h"

#include "game/Version.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/rules/Versions.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/ServerInfo.h"
#include "game/net/WASServerClient.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/platform/LogManager.h"
#include "game/platform/PlatformManager.h"
#include "game/platform/iOSUserManager.h"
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

    bool loadData = player.IsFirstLoginUser() || player.NeedsServerCopy();
    _TakePlatformId();
    _loadingUI->UpdateLoading(0.8f);
    WASServerClient& server = WASServerClient::Instance();
    if (!_CheckComparePlatformId())
        loadData = true;
    else if (PlatformManager::Instance().changePlatformId)
        co_await server.coCheckChangePlatform();

    _loadingUI->UpdateLoading(0.82f);
    co_await server.coServerLogin({}, loadData);
    co_await server.GetDecoInfo({});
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

static void takePlatformUser(DataObject::User& user) {
    const PlatformManager& platform = PlatformManager::Instance();
    user.platformuserid = IPlatform::IsPlaceholder(platform.ID()) ? platform.LegacyID() : platform.ID();
    user.legacyid = platform.LegacyID();
    user.nickName = platform.NickName();
}

/// Ties a save that belongs to nobody yet to the account that the player is signed in to.
void LoadUserInfo::_TakePlatformId() const {
    DataObject::User& user = LocalUserInfo::Instance()->User;
    if (user.platformuserid.empty() && PlatformManager::Instance().IsLogin()) takePlatformUser(user);
    if (IPlatform::IsPlaceholder(user.platformuserid)) user.platformuserid.clear();
    const iOSUserManager& apple = iOSUserManager::Instance();
    if (!user.platformuserid.empty() || !apple.IsSignedIn()) return;
    user.platformuserid = user.legacyid = apple.GetAppleUserId();
    user.nickName = apple.GetAppleUserNickName();
}

static bool isSame(const std::string& known, const std::string& now) { return !now.empty() && known == now; }

bool LoadUserInfo::_CheckComparePlatformId() const {
    PlatformManager& platform = PlatformManager::Instance();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    DataObject::User& user = player.User;
    auto takeAlong = [&](const std::string& id, const std::string& legacyId) {
        user.platformuserid = id;
        user.legacyid = legacyId;
        return platform.changePlatformId = true;
    };
    if (const auto& apple = iOSUserManager::Instance();
        apple.IsSignedIn() && user.platformuserid != apple.GetAppleUserId())
        return takeAlong(apple.GetAppleUserId(), apple.GetAppleUserId());
    if (!platform.IsLogin() || platform.ID().empty()) return true;
    if (user.platformuserid.empty()) return takeAlong(platform.ID(), platform.LegacyID());
    if (user.platformuserid == platform.ID() || isSame(user.legacyid, platform.LegacyID())) {
        user.legacyid = platform.LegacyID();
        return true;
    }
    if (isSame(user.nickName, platform.NickName())) return takeAlong(platform.ID(), platform.LegacyID());

    WASServerClient::Instance().ServerLogout();
    GameTimer::Instance().StopSyncServerTime();
    if (player.ChangeOwner(user.platformuserid, platform.ID())) return true;
    takePlatformUser(player.User);
    return false;
}

/// The save must not be changed by a game that does not know all of it.
void LoadUserInfo::_StopForNewerVersion() {
    _loadingUI->UpdateVersionText();
    StopAt("local_check_low_version_title", "local_check_low_version_desc", ServerInfo::Instance().GetMarketURL());
}
