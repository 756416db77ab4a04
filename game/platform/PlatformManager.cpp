#include "game/platform/PlatformManager.h"

#include "engine/motion/Sequence.h"
#include "engine/store/Store.h"
#include "game/data/definitions/DefsString.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/loop/Main.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/BaseRequest.h"
#include "game/platform/Platform_AOS.h"
#include "game/platform/services/DeviceServices.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

PlatformManager::PlatformManager()
    : _currentPlatform(std::make_unique<Platform_AOS>()) {}

PlatformManager& PlatformManager::Instance() {
    static PlatformManager manager;
    return manager;
}

static void showLoading(bool shown) { UIManager::Instance().ShowLoadingIndicator(shown); }

static void ask(const char* title, const char* desc, CommonPopupButtonType buttons, Callback<void()> confirmed,
                Callback<void()> cancelled = {}) {
    const Localization& texts = Localization::Instance();
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = texts.GetLocalText(title),
                                                     .descStr = texts.GetLocalText(desc),
                                                     .buttonType = buttons,
                                                     .confirmStr = texts.GetLocalText("local_common_confirm"),
                                                     .onConfirmAction = std::move(confirmed),
                                                     .onCancelAction = std::move(cancelled)});
}

// Signing in from the options

void PlatformManager::OnClickLoginGPGS() {
    if (!WASServerClient::Instance().IsConnectNetwork()) return UIManager::Instance().ShowNetworkErrorPop();
    showLoading(true);
    Motion patience = sequence().wait(longestWait).call([] { showLoading(false); });
    auto answered = [this, patience](bool isSignedIn) mutable {
        patience.kill();
        showLoading(isSignedIn);
        if (isSignedIn) _AskServer();
    };
    Login(answered, true);
}

void PlatformManager::_AskServer() {
    WAS::Object::BaseRequest request;
    request.platformuserid = ID();
    request.legacyid = LegacyID();
    auto received = [this](const Json& reply) {
        showLoading(false);
        _OfferAccount(reply["is_user"].yes());
    };
    auto failed = [this](const Json*) {
        Logout([](bool) { showLoading(false); });
        return false;
    };
    WASServerClient::Instance().SendWasPacket(WAS::ServerAPI::USER_GET_PLATFORM, request, received, failed);
}

void PlatformManager::_OfferAccount(bool hasSave) {
    auto goOver = [this] {
        LocalUserInfo::Instance()->User.guid.clear(); // so that the login finds the account's own save
        _SyncPlatform(true, ID(), LegacyID(), NickName());
    };
    auto takeAlong = [this] {
        changePlatformId = true;
        _SyncPlatform(true, ID(), LegacyID(), NickName());
    };
    auto leave = [this] { Logout({}); };
    if (hasSave)
        ask("local_link_platform", "local_link_platform_desc", CommonPopupButtonType::TwoButtonType1, goOver, leave);
    else
        ask("local_link_platform", "local_link_platform_desc2", CommonPopupButtonType::OneButton, takeAlong);
}

void PlatformManager::_SyncPlatform(bool isAOS, const std::string& platformID, const std::string& legacyID,
                                    const std::string& nick) {
    if (isAOS) settings().remove(DefsString::guestGPGSKey);
    DataObject::User& user = LocalUserInfo::Instance()->User;
    user.platformuserid = platformID;
    user.legacyid = legacyID;
    user.nickName = nick;
    Main::Instance().RestartGame(true);
}

// Signing out

static void offerToLeave(bool) {
    ask("local_link_platform_logout", "local_logout_desc", CommonPopupButtonType::TwoButtonType1,
        [] { Main::Instance().DoLocalDeleteAndRestart(false); });
}

void PlatformManager::OnClickLogOutGPGS() {
    if (!WASServerClient::Instance().IsConnectNetwork()) return UIManager::Instance().ShowNetworkErrorPop();
    showLoading(true);
    WASServerClient::Instance().UpdateUserInfo([this](bool isSaved) {
        showLoading(false);
        if (isSaved) Logout(offerToLeave);
    });
}
