#include "game/shell/LoadUserInfo.h"

#include "engine/device/Device.h"
#include "game/Version.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/rules/Versions.h"
#include "game/framework/localization/Localization.h"
#include "game/net/ServerInfo.h"
#include "game/net/WASServerClient.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/platform/LogManager.h"
#include "game/platform/PlatformManager.h"
#include "game/shell/BTSLoadingUI.h"
#include "game/shell/GameTimer.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(LoadUserInfo)

Routine LoadUserInfo::Execute() {
    LogManager::SimpleEvent(DefsValue::LogToken::USER_LOAD_START);
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.LoadUserInfoInit();
    DecoDataInfo::Instance()->LoadDecoInfoInit();
    _loadingUI->UpdateLoading(0.75f);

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
    Leave(0.9f);
}

/// What the device says when it has no real one.
static bool isPlaceholder(const std::string& id) {
    return id == "Unavailable Player Identification" || id == "UnknownID";
}

static void takePlatformUser(DataObject::User& user) {
    const PlatformManager& platform = PlatformManager::Instance();
    user.platformuserid = isPlaceholder(platform.ID()) ? platform.LegacyID() : platform.ID();
    user.legacyid = platform.LegacyID();
    user.nickName = platform.NickName();
}

/// Ties a save that belongs to nobody yet to the account that the player is signed in to.
void LoadUserInfo::_TakePlatformId() const {
    DataObject::User& user = LocalUserInfo::Instance()->User;
    if (user.platformuserid.empty() && !PlatformManager::Instance().ID().empty()) takePlatformUser(user);
    if (isPlaceholder(user.platformuserid)) user.platformuserid.clear();
}

static bool isSame(const std::string& known, const std::string& now) { return !now.empty() && known == now; }

bool LoadUserInfo::_CheckComparePlatformId() const {
    PlatformManager& platform = PlatformManager::Instance();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    DataObject::User& user = player.User;
    bool belongsToNobody = user.platformuserid.empty();
    if (platform.ID().empty() || user.platformuserid == platform.ID()) return true;
    if (!belongsToNobody && isSame(user.legacyid, platform.LegacyID())) return true;
    // Who signs in with an account that is not the device's own takes the save along.
    if (belongsToNobody || !platform.IsLogin() || isSame(user.nickName, platform.NickName())) {
        user.platformuserid = platform.ID();
        platform.changePlatformId = true;
        return true;
    }

    WASServerClient::Instance().ServerLogout();
    GameTimer::Instance().StopSyncServerTime();
    player.DeleteAll();
    player.LoadUserInfoInit();
    takePlatformUser(player.User);
    DecoDataInfo::Instance()->DeleteAll();
    DecoDataInfo::Instance()->LoadDecoInfoInit();
    return false;
}

/// The save must not be changed by a game that does not know all of it.
void LoadUserInfo::_StopForNewerVersion() const {
    _loadingUI->UpdateVersionText();
    const Localization& texts = Localization::Instance();
    UIManager::Instance().Show(
        E_UIType::CommonPopUpUI,
        UI::UIParamCommonData{.titleStr = texts.GetLocalText("local_check_low_version_title"),
                              .descStr = texts.GetLocalText("local_check_low_version_desc"),
                              .buttonType = CommonPopupButtonType::OneButton,
                              .confirmStr = texts.GetLocalText("local_common_confirm"),
                              .onConfirmAction = [] { device().open(ServerInfo::Instance().GetMarketURL()); },
                              .isOnceOpen = true});
}
