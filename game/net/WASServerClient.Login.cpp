#include "game/net/WASServerClient.h"

#include "engine/device/Device.h"
#include "game/Version.h"
#include "game/data/definitions/LogToken.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/DeviceKey.h"
#include "game/net/IslandOwner.h"
#include "game/net/ServerAPI.h"
#include "game/net/ServerInfo.h"
#include "game/net/ServerPopups.h"
#include "game/net/records/Account_Respone.h"
#include "game/net/records/LogSwitchInfo.h"
#include "game/net/records/LoginRequest.h"
#include "game/net/records/VersionCheck.h"
#include "game/platform/AdManager.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/platform/LogManager.h"
#include "game/platform/NativeManager.h"
#include "game/platform/PlatformManager.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedParts.h"
#include "game/state/records/CloudRecords.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

// How the player gets onto the server, and which save wins.

using DataObject::CloudDataHelper;
using UI::SelectedSave;

namespace {

/// What can be wrong with an account.
enum State { Normal, TakeServerSave, Banned, Moved };

/// Comes back after the look at the market, for whoever returns without a new version.
void tellTooOld() {
    TellFromServer("local_check_version_title", "local_check_version_desc", [] {
        device().open(ServerInfo::Instance().GetMarketURL());
        tellTooOld();
    });
}

void offerVersion(Callback<void()> playOn) {
    auto openMarket = [playOn] {
        device().open(ServerInfo::Instance().GetMarketURL());
        offerVersion(playOn);
    };
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = "local_check_version_title",
                                                     .descStr = "local_check_version_desc",
                                                     .buttonType = CommonPopupButtonType::TwoButtonType2,
                                                     .confirmStr = "local_version_update_rightnow",
                                                     .cancelStr = "local_version_update_later",
                                                     .onConfirmAction = openMarket,
                                                     .onCancelAction = playOn,
                                                     .isOnceOpen = true,
                                                     .titleIconSprite = SignOfTrouble("local_check_version_title")});
}

/// The account is played on another device now.
void _EndMoveCheck() {
    auto forget = [](const Reply& reply) {
        if (reply) Main::Instance().DoLocalDeleteAndRestart(false);
        return true; // or the player is asked again
    };
    WASServerClient::Instance().SendWasPacket(WAS::ServerAPI::RESET_USER_DATA, WAS::Object::BaseRequest(), forget,
                                              Urgency::Awaited);
}

/// The game can't be used to write to the support then, so the address is told.
void tellBanned() {
    const int language = Localization::Instance().currentLanguage;
    TellFromServer("local_server_banuser_title",
                   {"local_server_banuser_desc", ServerInfo::Instance().GetCSEMailAddress(language)}, LeaveGame);
}

void tellWhyNot(int state) {
    if (state == Banned)
        tellBanned();
    else if (state == Moved)
        TellFromServer("local_system_endmove_title", "local_system_endmove_desc", _EndMoveCheck);
    else
        UIManager::Instance().ShowNetworkUnstablePop(StartOver);
}

} // namespace

bool WASServerClient::_IsQuiet() const {
    return !sendWasPacket() && !UIManager::Instance().IsOpen(E_UIType::CommonPopUpUI);
}

/// Says why there is no way on, again and again. The button below that leads out of this run of the game.
Routine WASServerClient::_Halt(int state) {
    while (true) {
        if (_IsQuiet()) tellWhyNot(state);
        co_await engineSeconds(0.5f);
    }
}

Routine WASServerClient::VersionCheck(Callback<void(bool)> onCallback) {
    if (!IsConnectNetworkHardWear()) co_return onCallback(false);
    enum { Unknown = -1, Good, Old, TooOld, Closed };
    WAS::Object::VersionCheck request;
    request.ver = gameVersion;
    const Reply reply = co_await fetch(WAS::ServerAPI::VERSION_CHECK, request);
    const int64_t status = reply ? reply["status"].integer(Unknown) : Unknown;
    co_await until([this] { return _IsQuiet(); }); // an error is read before the boot says what to do about it

    if (status == Old)
        offerVersion([onCallback] { onCallback(true); });
    else if (status == TooOld)
        tellTooOld();
    else if (status == Closed)
        TellFromServer("local_check_server_title", "local_check_server_desc", LeaveGame);
    else
        onCallback(status == Good);
}

Routine WASServerClient::coCheckChangePlatform() {
    PlatformManager& platform = PlatformManager::Instance();
    WAS::Object::BaseRequest request;
    request.platformuserid = platform.ID();
    request.legacyid = platform.LegacyID();
    const Reply reply = co_await fetch(WAS::ServerAPI::USER_GET_PLATFORM, request);
    if (reply && reply["is_user"].yes()) platform.changePlatformId = false;
}

// Login

/// Whoever asks while a login is under way waits for the same.
Routine WASServerClient::coServerLogin(Callback<void()> onCallback, bool bLoadData) {
    if (!_bLogin && !_login.running()) _login = _ConnectServer(bLoadData);
    if (!_bLogin) co_await _login;
    onCallback();
}

static WAS::Object::LoginRequest loginRequest() {
    PlatformManager& platform = PlatformManager::Instance();
    WAS::Object::LoginRequest request;
    request.platformuserid = platform.ID();
    request.legacyid = platform.LegacyID();
    request.guestyn = platform.IsLogin() ? 0 : 1;
    request.deviceid = device().model();
    request.adid = AdManager::AdvertisingId();
    request.country = NativeManager::GetDeviceISO();
    request.change_platformId = std::exchange(platform.changePlatformId, false);
    request.ver = gameVersion;
    request.host_guid = AppsFlyerManager::Instance().invateUserID;
    request.device_key = deviceKey();
    request.platform_token = platform.Token();
    return request;
}

/// One that names no account would cost the device its own.
static bool isComplete(const Reply& reply) {
    const Json& user = reply["user"];
    int64_t state = user["state"].integer();
    return reply &&
           (state == Banned || state == Moved || (!user["guid"].text().empty() && user["user_idx"].integer() > 0));
}

/// Keeps who the player is. True when the server has somebody else's save than the device.
static bool takeAccount(const Json& reply, const std::optional<CloudDataHelper>& serverSave) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto account = fromJson<WAS::Object::Account_Respone>(reply["user"]);
    bool isOther = account.guid != player.User.guid || (serverSave && serverSave->User.oscode != player.User.oscode);
    if (!player.User.guid.empty() && account.guid != player.User.guid) {
        // A code has brought another island, which has orders of its own. Or the server has lost its players: it counts
        // mails anew, and lacks all parts of the island.
        if (serverSave && player.User.server_state == TakeServerSave) player.Ledger = {};
        player.Ledger.mails.clear();
        player.SaveLedger();
        SavedParts::Instance().LeadParts();
    }
    player.SetAccountData(account, player.User.server_state, reply["user"]["reg_date"].text());
    if (reply.has("user_update_info"))
        player.SetUserUpdateInfo(fromJson<WAS::Object::ServerUserUpdateInfo>(reply["user_update_info"]));
    player.SetShopSaleInfo(fromJson<WAS::Object::Sale_Respone>(reply["sale_event"])); // or that there is none any more
    return isOther;
}

/// Earlier versions kept the decorations in the same save.
static void takeOldDecorations(const CloudDataHelper& save) {
    DecoDataInfo& own = *DecoDataInfo::Instance();
    if (own.DecoObjectInventory.level < 1 && save.DecoObjectInventory.level > 0)
        own.DecoObjectInventory = save.DecoObjectInventory;
    if (own.DecoMaking.infoList.empty()) own.DecoMaking = save.DecoMaking;
    if (own.DecoInviteTraveler.inviteSlot.empty()) own.DecoInviteTraveler = save.DecoInviteTraveler;
}

/// The one question of which copy is newer. What the device has sent or taken itself is older than what it has now.
/// Nobody but the player can tell when both have gone on.
static bool wasPlayedElsewhere(const CloudDataHelper& serverSave) {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    if (!serverSave.Ledger.NameOfCopy().empty()) return !player.Ledger.Knows(serverSave.Ledger);
    return WASServerClient::CheckDataDifference(player.GetCloudData(), serverSave); // earlier versions gave no names
}

/// Ends only when the player is in.
Routine WASServerClient::_ConnectServer(bool bLoadData) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    IslandOwner::findAgain();
    int& state = player.User.server_state;
    Reply reply;
    if (IsConnectNetworkHardWear()) reply = co_await fetch(WAS::ServerAPI::Login, loginRequest());
    const bool isKnown = isComplete(reply);
    if (isKnown) state = int(reply["user"]["state"].integer());
    if (!isKnown || state == Banned || state == Moved) co_await _Halt(state);

    _sessionId = reply["session_id"].text();
    auto serverSave = CloudDataHelper::Read(reply["user"]["udata"].text());
    bool isOther = takeAccount(reply.json, serverSave);
    const bool mustTake = serverSave && (bLoadData || isOther || state == TakeServerSave);
    const bool mustChoose = serverSave && !mustTake && wasPlayedElsewhere(*serverSave);
    if (mustTake)
        _TakeSave(reply.json);
    else if (mustChoose)
        co_await _ChooseSave(reply.json);
    else
        SavedParts::Instance().CompleteParts(reply.json);
    if (serverSave) takeOldDecorations(*serverSave);
    if (serverSave) player.GoOnFrom(serverSave->Ledger.NameOfCopy()); // other devices may do so too
    co_await nextFrame(); // all of it is saved before a request tells the server that it has arrived
    _BeginSession(reply.json);
    // Or the player would be asked again, and each feature would find what the server has had of it before.
    if (mustChoose || SavedParts::Instance().HasUnsentParts()) UpdateUserInfo({});
    co_await until([this] { return !sendWasPacket(); }); // a new start would drop what is still under way
    // A world that was stopped meanwhile is still that of the save before.
    if (auto game = GamePlayManager::Instance(); game && !game->IsGamePlay()) StartOver();
}

void WASServerClient::_BeginSession(const Json& reply) {
    GameTimer& timer = GameTimer::Instance();
    DataObject::User& user = LocalUserInfo::Instance()->User;
    LocalUserInfo::Instance()->FollowClock();
    if (user.firstLoginTime == 0) user.firstLoginTime = timer.CurrentTime();
    if (!reply.has("server_time")) timer.StartLocalTime();
    _bLogin = true;
    LogManager::SimpleEvent(DefsValue::LogToken::LOGIN);
    AppsFlyerManager::Instance().TrackLoginEvent();
}

bool WASServerClient::CheckDataDifference(const CloudDataHelper& localData, const CloudDataHelper& cloudData) {
    return cloudData.Quest.questId < localData.Quest.questId ||
           cloudData.Travel.GetLastOpenedArea() < localData.Travel.GetLastOpenedArea() ||
           cloudData.Traveler.Travelers.size() < localData.Traveler.Travelers.size() ||
           cloudData.User.uuid != localData.User.uuid;
}

/// The player need not hear when that fails.
static void _SendSwitchLog(const std::string& from, const std::string& to, SelectedSave selected) {
    WAS::Object::LogSwitchInfo log;
    log.from_uuid = from;
    log.to_uuid = to;
    log.state = int(selected);
    fetch(WAS::ServerAPI::LOG_SWITCH, log, Refusal::Untold);
}

/// Nothing else goes on until the player has chosen.
Routine WASServerClient::_ChooseSave(Json reply) {
    auto serverSave = CloudDataHelper::Read(reply["user"]["udata"].text());
    auto choice = std::make_shared<std::optional<SelectedSave>>();
    UI::UIParam question = UI::UIParamServerData{.cloudData = std::make_shared<CloudDataHelper>(*serverSave),
                                                 .onSelect = [choice](SelectedSave selected) { *choice = selected; }};
    while (!*choice) {
        if (!UIManager::Instance().IsOpen(E_UIType::LoadServerDataPopupUI))
            UIManager::Instance().Show(E_UIType::LoadServerDataPopupUI, question);
        co_await nextFrame();
    }

    LocalUserInfo& player = *LocalUserInfo::Instance();
    bool isServer = *choice == SelectedSave::Server;
    _SendSwitchLog(player.User.uuid, isServer ? serverSave->User.uuid : device().id(), **choice);
    if (isServer) {
        _TakeSave(reply);
    } else {
        SavedParts::Instance().LeadParts();
        player.TakeOrdersOf(serverSave->Ledger);
    }
    player.StampDevice();
    player.SaveLocalUserData();
}

Routine WASServerClient::GetDecoInfo(Callback<void()> onCallback) {
    const Reply reply = co_await fetch(WAS::ServerAPI::DECO_GET_INFO, WAS::Object::BaseRequest());
    if (reply) {
        DecoDataInfo::Instance()->SetLocalStringData(reply["deco"]["deco_data"].text());
        onCallback();
    }
    // Whoever played on without them would send an empty island in their place.
    if (DecoDataInfo::Instance()->AwaitsServer()) co_await _Halt(Normal);
}
