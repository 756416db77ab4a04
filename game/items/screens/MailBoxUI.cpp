/*
 * Runs the mailbox screen on a snapshot of the mails, _listed. The mail list message takes a new
 * snapshot, while rewards, removals and expired rows go through _UpdateMailSlot, which reads each
 * listed mail again from the controller and drops those that are gone. Clicks only send requests;
 * the list changes when the messages arrive.
 */
#include "game/items/screens/MailBoxUI.h"

#include "game/framework/localization/LocalFont.h"
#include "game/framework/messages/MailBoxMessages.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/MailDataController.h"
#include "game/items/MailRewards.h"
#include "game/items/screens/MailBoxSlot.h"
#include "game/items/screens/MailBoxUI_ResultPopup.h"
#include "game/net/WASServerClient.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/popups/CommonShowHideUI.h"

COMPONENT(MailBoxUI)

using WAS::Object::ServerMailInfo;

static MailDataController& mailbox() { return *MailDataController::Instance(); }

void MailBoxUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby(BannerAd::Stays));
    resultPopup->object().hide();
    Listen(eMESSAGE_CODE::MailGetMailList, &MailBoxUI::_CreateMailSlot);
    Listen(&MailBoxUI::_OnReward);
    Listen(eMESSAGE_CODE::RemoveMails, &MailBoxUI::_UpdateMailSlot);
    Listen(eMESSAGE_CODE::MailRemove, &MailBoxUI::_OnReceiveMailRemove);
    _CreateMailSlot();
    // Must follow _CreateMailSlot, which shows the empty note whenever the list is empty.
    if (WASServerClient::Instance().IsConnectNetwork() && mailbox().IsGetMaillInfo())
        emptyObj->hide(); // nothing is known before the answer
    mailbox().RequestMailInfo(false);
}

// While a letter is open, closing goes to it, and its own handler also tries to take the reward.
// The screen itself closes only when no letter is active.
void MailBoxUI::Close() { resultPopup->object().active() ? resultPopup->OnClickBtnClose() : UIBase::Close(); }

void MailBoxUI::_CreateMailSlot() {
    _listed = mailbox().mailList();
    _UpdateMailSlot();
    if (!_listed.empty()) mails->goTo(0, true);
}

void MailBoxUI::_UpdateMailSlot() {
    std::vector<ServerMailInfo> left;
    for (const ServerMailInfo& listed : _listed) {
        // The fresh copy replaces the listed one, so a changed state reaches the row. A mail that
        // arrived since the snapshot is not added here.
        auto mail = mailbox().GetMail(listed.mail_idx);
        if (!mail) continue;
        if (MailDataController::ExpiryOf(*mail) > GameTimer::Instance().CurrentTime())
            left.push_back(*mail);
        else
            mailbox().SetGetMailInfo(true);
    }
    // Stored before the list is shown, because _FillSlot reads its rows from _listed by index.
    _listed = std::move(left);
    mails->show(int(_listed.size()), {this, &MailBoxUI::_FillSlot});
    mails->object().setShown(!_listed.empty());
    emptyObj->setShown(_listed.empty());
    const bool isOnline = WASServerClient::Instance().IsConnectNetwork();
    emptyObj->find<LocalFont>()->show(isOnline ? "local_mailbox_empty" : "local_need_network_desc");
    removeMailBtn->object().setShown(!_listed.empty());
    constexpr int keepsake = 1; // a reason for which the server keeps a mail
    // Reasons 1 and 1 leave the button disabled, 1 and 3 enable it; an empty list has no match
    // either.
    removeMailBtn->setInteractable(
        std::ranges::any_of(_listed, [](const ServerMailInfo& mail) { return mail.reason != keepsake; }));
}

void MailBoxUI::_OnReward(const Message::MailBoxGetReward& taken) {
    ClaimButton::celebrate(plainRewardOf(*taken.mailInfo), UIManager::Instance().OriginHalfScreen());
    _UpdateMailSlot();
}

void MailBoxUI::_OnReceiveMailRemove() {
    // Closes the panel directly, since OnClickBtnClose would go on to ask for the reward of the
    // removed mail.
    resultPopup->get<CommonShowHideUI>()->Close();
    _UpdateMailSlot();
}

void MailBoxUI::_FillSlot(Object& row, int index) {
    // A countdown that ends calls _UpdateMailSlot, so an expired mail leaves the list while the
    // screen is open.
    row.get<MailBoxSlot>()->Init(_listed[size_t(index)], {this, &MailBoxUI::_UpdateMailSlot});
}

void MailBoxUI::OnClickBtnDetail(int mailIdx) {
    if (auto mail = mailbox().GetMail(mailIdx)) resultPopup->Init(*mail);
}

void MailBoxUI::OnClickBtnGetReward(int mailIdx) {
    auto mail = mailbox().GetMail(mailIdx);
    // Closing a letter ends up here for mails already taken too. They stop at the state test,
    // before isOnlineOrTell can bother the player.
    if (!mail || mail->state != 0 || !isOnlineOrTell()) return;
    if (std::string obstacle = obstacleTo(*mail); !obstacle.empty()) return toast(obstacle);
    mailbox().RequestMailGetReward(mailIdx);
}

Routine MailBoxUI::OnClickBtnRemoveAllMails() {
    if (!isOnlineOrTell()) co_return;
    if (co_await askToLose("local_remove_all_mail_title", "local_remove_all_mail_desc", "local_common_confirm"))
        mailbox().RequestRemoveMails();
}
