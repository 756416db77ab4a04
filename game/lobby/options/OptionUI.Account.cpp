// The second tab of the options.
#include "game/lobby/options/OptionUI.h"

#include "engine/time/Date.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextField.h"
#include "game/framework/Util.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/loop/Main.h"
#include "game/items/MailDataController.h"
#include "game/lobby/options/CloudSave.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/CouponCheck.h"
#include "game/platform/PlatformManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"

#include <fmt/format.h>

// Redraws the account buttons from the present state: _InfoInit calls it on opening, the message
// ServerStateChange afterwards. Log in and log out take turns, and OwnsIsland decides between
// them.
void OptionUI::_OnServerStateChange() {
    bool isSignedIn = PlatformManager::Instance().OwnsIsland();
    logInButton->setShown(!isSignedIn);
    logOutButton->setShown(isSignedIn);
    // Both stay in sight without a connection, but can't be pressed.
    for (Ref<Button> button : {movecodeGetBtn, moveGoBtn})
        button->setInteractable(WASServerClient::Instance().IsConnectServerAble());
}

void OptionUI::OnClickBtnGuidCopy() {
    Pebblestone::Util::CopyToClipboard(LocalUserInfo::Instance()->User.guid);
    toast("local_system_movecode_copied");
}

// Results 1 to 3 are refusals with a text each. Any other number, 0 or 4 for instance, is answered
// as a success, which must stay in step with isTaken in OnClickBtnEnterCoupon.
static const char* couponAnswer(int64_t result) {
    switch (result) {
    case 1: return "local_option_coupon_text_fail_desc_4";
    case 2: return "local_option_coupon_text_fail_desc_3";
    case 3: return "local_option_coupon_text_fail_desc_5";
    default: return "local_option_coupon_text_complete_desc";
    }
}

Routine OptionUI::OnClickBtnEnterCoupon() {
    WAS::Object::CouponCheck request;
    request.coupon = couponInputField->text();
    // An empty field or a busy screen ends the call here, before it takes a hold of its own.
    if (request.coupon.empty() || IsBusy()) co_return;
    // Lives in the coroutine's frame, so it lasts across the waits and is released at whichever
    // co_return is reached.
    Hold busy = blockInput();
    if (!co_await serverAnswers()) co_return;
    Reply reply = co_await askServer(WAS::ServerAPI::GET_COUPON_DATA, request);
    // Without a result neither the notice nor the mail is touched.
    if (!reply || reply["result"].isNone()) co_return;
    int64_t result = reply["result"].integer();
    constexpr int64_t wasUsed = 2; // perhaps just now, and the answer was lost
    bool isTaken = result < 1 || result > 3;
    // Result 0 fetches the mail anew, and so does 2 although its notice is a refusal; 1 and 3
    // don't.
    if (isTaken || result == wasUsed) MailDataController::Instance()->RequestMailInfo(true);
    couponNotice->font()->setStyle(isTaken ? "increase" : "warning");
    couponNotice->show(couponAnswer(result));
    couponNotice->object().show();
}

Routine OptionUI::OnClickSave() {
    Hold busy = blockInput();
    // The server is tried before the question, so that nobody confirms a save that can't be sent.
    if (!co_await serverAnswers()) co_return;
    if (!co_await ask("local_option_save_title", "local_option_save_desc")) co_return;
    UIManager::Instance().Close(UI_Type(), true, true);
    saveToCloud();
}

// Puts the time of the last save on a line below the description. It is turned to local time and
// padded to two digits, so month 3 becomes 03 and minute 7 becomes 07.
static Phrase loadQuestion() {
    Date saved = localDate(LocalUserInfo::Instance()->User.lastSaveServerTime);
    std::string when =
        fmt::format("{}-{:02}-{:02} {:02}:{:02}", saved.year, saved.month, saved.day, saved.hour, saved.minute);
    return Phrase::plain("{0}\n{1}", Phrase("local_option_load_desc"), Phrase("local_option_lastsave_time", when));
}

Routine OptionUI::OnClickLoad() {
    Hold busy = blockInput();
    if (!co_await serverAnswers()) co_return;
    // Built in full, since this question carries an icon and the time of the save besides its
    // title.
    UI::UIParamCommonData question{.titleStr = "local_option_load_title",
                                   .descStr = loadQuestion(),
                                   .buttonType = CommonPopupButtonType::TwoButtonType1,
                                   .isLoss = true,
                                   .titleIconSprite = Asset<Sprite>::find("lobby/cloud_load")};
    if (!co_await ask(question)) co_return;
    // The options close before the load begins, because a load that succeeds starts the game over.
    UIManager::Instance().Close(UI_Type(), true, true);
    loadFromCloud();
}

void OptionUI::OnClickGetMoveCode() { UIManager::Instance().Show(E_UIType::MoveDataReadyPopupUI); }
void OptionUI::OnClickDoMove() { UIManager::Instance().Show(E_UIType::MoveDataDoPopupUI); }

void OptionUI::OnClickLoginGPGS() {
    if (!isOnlineOrTell()) return;
    // The buttons don't change here; they follow when _OnServerStateChange next runs.
    PlatformManager::Instance().OnClickLoginGPGS();
}

void OptionUI::OnClickLogOutGPGS() {
    if (!isOnlineOrTell()) return;
    PlatformManager::Instance().OnClickLogOutGPGS();
}

// Asks first and tries the server afterwards. What is stored on the device is deleted only when
// the request has succeeded, so a refusal, a lost connection or a failed request leaves the
// player's game in place.
Routine OptionUI::OnClickWithDrawal() {
    Hold busy = blockInput();
    Phrase warning =
        Phrase::plain("{0}\n{1}\n\n<b>{2}\n{3}</b>", Phrase("local_withdrawal_desc1"), Phrase("local_withdrawal_desc2"),
                      Phrase("local_withdrawal_desc3"), Phrase("local_withdrawal_desc4"));
    UI::UIParamCommonData question{.titleStr = "local_withdrawal_title",
                                   .descStr = warning,
                                   .buttonType = CommonPopupButtonType::TwoButtonType2,
                                   .cancelStr = "local_withdrawal_stay",
                                   .isLoss = true,
                                   .titleIconSprite = Asset<Sprite>::find("event/farewell")};
    if (!co_await ask(question)) co_return;
    if (!co_await serverAnswers()) co_return;
    WAS::Object::BaseRequest request;
    if (co_await askServer(WAS::ServerAPI::WithDrawal, request)) Main::Instance().DoLocalDeleteAndRestart(false);
}
