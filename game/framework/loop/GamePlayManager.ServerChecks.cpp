/*
 * Two errands of the game loop at the server: asking whether coupons are on, and sending the
 * player a present for visiting the next game. Both are routines that give up quietly when no good
 * reply comes, and change the state of the game only after one.
 */
#include "game/framework/loop/GamePlayManager.h"

#include "engine/device/Device.h"
#include "game/Version.h"
#include "game/items/MailDataController.h"
#include "game/lobby/MenuUI.h"
#include "game/net/ServerAPI.h"
#include "game/net/ServerInfo.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/MailInsert.h"
#include "game/net/records/VersionCheck.h"
#include "game/platform/NativeManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/words/Server.h"

// What the game loop asks the server.

Routine GamePlayManager::_CheckCouponState() {
    if (!WASServerClient::Instance().IsConnectNetwork()) co_return;
    Reply reply = co_await fetch(WAS::ServerAPI::CHECK_COUPON_STATE, WAS::Object::VersionCheck{.ver = gameVersion});
    // A failed request leaves the last known state as it was.
    if (reply) IsCouponOn = reply["status"].integer() == 1;
}

// Opens nothing where the next game is already installed; the present is claimed all the same.
static void openNextGame() {
    if (!NativeManager::IsFernhollow2Installed()) device().open(ServerInfo::Instance().sequelMarket);
}

Routine GamePlayManager::DoCrossPromotionEvent(Callback<void()> callAction) {
    if (_isClaiming) co_return;
    DataObject::User& user = LocalUserInfo::Instance()->User;
    // Who already has the present is only led on: no request, and callAction isn't run.
    if (user.isEndGetFernhollow2Reward) co_return openNextGame();
    if (!co_await serverAnswers()) co_return;
    const WAS::Object::MailInsert present{.text_ko = "다음 섬에 들러 줘서 고마워요.",
                                          .text_en = "Thank you for looking in on the next island.",
                                          .text_jp = "次の島をのぞいてくれて、ありがとう。",
                                          .text_zh_hans = "谢谢你去看了下一座岛。",
                                          .text_zh_hant = "謝謝你去看了下一座島。",
                                          .reward_type = DefsValue::E_RewardType::Ruby,
                                          .quantity = 100,
                                          .check = 1,
                                          .reason = 15,
                                          .expire_date = 10};
    _isClaiming = true;
    const Reply reply = co_await askServer(WAS::ServerAPI::INSERT_NEW_CHECK_MAIL, present);
    // Cleared before the reply is looked at, so that a failure doesn't block the next try.
    _isClaiming = false;
    if (!reply) co_return;
    user.isEndGetFernhollow2Reward = true; // not before the mail is there
    // Saved before the market opens, since that puts this game into the background, where the
    // system may end it.
    LocalUserInfo::Instance()->SaveLocalUserData();
    openNextGame();
    // Fetches the mails again, so that the present just sent can show up in the list.
    if (auto mails = MailDataController::Instance()) mails->RequestMailInfo(true);
    callAction();
    if (auto lobby = UIManager::Instance().menuUI) lobby->SetCrossPromotionBtnOpen();
}
