/*
 * Ties the island on this device to a platform account, or parts it from one. Signing in forces a
 * login, then either restarts at once or asks the server whether the account has a save, and
 * _OfferAccount puts the matching question. Signing out asks the player, uploads the island and
 * clears the device. Both ways of leaving an island behind go through sendBefore.
 */
#include "game/platform/PlatformManager.h"

#include "game/account/SendIsland.h"
#include "game/framework/loop/Main.h"
#include "game/net/IslandOwner.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/BaseRequest.h"
#include "game/platform/services/DeviceServices.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/Orders.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"

// Signing in to the account of the device from the options, and out of it.

static void ask(const char* title, const char* desc, CommonPopupButtonType buttons, Callback<void()> confirmed,
                Callback<void()> cancelled = {}, const Phrase& yes = {}) {
    UIManager::Instance().Show(E_UIType::CommonPopUpUI, UI::UIParamCommonData{.titleStr = title,
                                                                              .descStr = desc,
                                                                              .buttonType = buttons,
                                                                              .confirmStr = yes,
                                                                              .onConfirmAction = std::move(confirmed),
                                                                              .onCancelAction = std::move(cancelled)});
}

void PlatformManager::OnClickLoginGPGS() {
    if (!isOnlineOrTell()) return;
    // The callback holds cover, so the waiting screen can be released when the answer comes, on
    // success and refusal alike.
    auto answered = [this, cover = showWaiting(longestWait)](bool isSignedIn) {
        cover->release();
        if (!isSignedIn) return;
        // The player's own island needs no question, and that of another waits aside after the next start.
        const bool isSettled = OwnsIsland() || IslandOwner::belongsToAnother();
        isSettled ? Main::Instance().RestartGame(true) : void(_AskServer(WASServerClient::Instance()));
    };
    // Forced, because a guest would otherwise get false at once. Login clears the guest mark
    // before it calls answered, so OwnsIsland can compare the account's real ID there.
    Login(answered, true);
}

Routine PlatformManager::_AskServer(WASServerClient&) {
    WAS::Object::BaseRequest request;
    request.platformuserid = ID();
    request.legacyid = LegacyID();
    Reply reply = co_await askServer(WAS::ServerAPI::USER_GET_PLATFORM, request);
    // Without a reply nobody knows whether the account has a save, so the player becomes a guest
    // again and the island is left as it is.
    reply ? _OfferAccount(reply["is_user"].yes()) : Logout({});
}

/// What leaves the device must be whole on the server.
static void sendBefore(Callback<void()> leave) {
    // leave runs only after a successful upload. On failure the player gets a message and the
    // island stays on the device.
    sendIsland([leave](bool isSent) {
        isSent ? leave() : void(tell("local_option_save_title", "local_option_save_complete_fail"));
    });
}

static void goToIslandOfAccount() {
    IslandOwner::leave();
    Main::Instance().RestartGame(false);
}

// Orders are kept first, while LocalUserInfo still holds the guid of this island.
static void leaveIslandOfAccount() {
    // Somebody else may play next. Whoever signs in is the guest from before, and takes open orders along.
    Orders::keepFor(LocalUserInfo::Instance()->User.guid);
    PlatformManager::Instance().Logout({});
    Main::Instance().DoLocalDeleteAndRestart(false);
    IslandOwner::comeBack();
}

// If the account has a save, confirming uploads this island and goes over to the other, and
// cancelling logs out. If it has none, the single button ties this island to the account.
void PlatformManager::_OfferAccount(bool hasSave) {
    auto takeAlong = [this] { _SyncPlatform(); };
    auto stay = [this] { Logout({}); };
    if (hasSave)
        ask(
            "local_link_platform", "local_link_platform_desc", CommonPopupButtonType::TwoButtonType1,
            [] { sendBefore(goToIslandOfAccount); }, stay, "local_common_confirm");
    else
        ask("local_link_platform", "local_link_platform_desc2", CommonPopupButtonType::OneButton, takeAlong);
}

void PlatformManager::_SyncPlatform() {
    IslandOwner::takeAlong();
    Main::Instance().RestartGame(true);
}

void PlatformManager::OnClickLogOutGPGS() {
    if (!isOnlineOrTell()) return;
    if (!OwnsIsland()) return OnClickLoginGPGS(); // or nothing would lead back to it
    ask("local_link_platform_logout", IslandOwner::hasLeftGuests() ? "local_logout_desc_return" : "local_logout_desc",
        CommonPopupButtonType::TwoButtonType1, [] { sendBefore(leaveIslandOfAccount); });
}
