/*
 * Keeps the player's mails as the server tells them and pays for those that are opened. What a
 * mail gives is never granted on the request itself: a reply changes the list, and then each
 * opened mail whose index isn't yet in the saved ledger is paid and noted there. That way a lost
 * reply or a second device neither loses a reward nor doubles it. The alarm is brought up to date
 * after each such change.
 */
#include "game/items/MailDataController.h"

#include "engine/store/Store.h"
#include "game/Version.h"
#include "game/framework/Lists.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/MailRewards.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/MailBoxGetInfo.h"
#include "game/net/records/MailBoxGetItem.h"
#include "game/shop/InAppManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(MailDataController)

namespace {

using Mail = MailDataController::Mail;

bool isMailboxReachable() { return WASServerClient::Instance().IsConnectNetwork(); }
std::vector<Mail> mailsIn(const Json& list) {
    std::vector<Mail> mails;
    for (const Json& mail : list.items()) mails.push_back(fromJson<Mail>(mail));
    return mails;
}

WAS::Object::MailBoxGetItem requestAbout(int mailIdx) {
    WAS::Object::MailBoxGetItem request;
    request.mail_idx = mailIdx;
    return request;
}

} // namespace

// The result points into the list and is dead as soon as a reply replaces it. Across a co_await,
// keep the index instead.
Found<const Mail> MailDataController::GetMail(int mailIdx) const {
    auto mail = std::ranges::find(_mailList, mailIdx, &Mail::mail_idx);
    return mail == _mailList.end() ? nullptr : &*mail;
}

double MailDataController::ExpiryOf(const Mail& mail) {
    // The lifetime is in days from the mail's date. A date that can't be read counts as 0, which
    // puts the mail among the earliest to expire.
    return GameTimer::ConvertServerTime(mail.reg_date).value_or(0) + mail.expire_date * GameTimer::ONE_DAY;
}

bool MailDataController::IsGetMaillInfo() const { return clocks().engine() >= _nextRefresh; }

void MailDataController::SetGetMailInfo(bool isGetMail) {
    constexpr double freshFor = 600;
    // True makes the list due at once; false holds ordinary requests back until the engine clock
    // has moved on by 600.
    _nextRefresh = isGetMail ? 0 : clocks().engine() + freshFor;
}

static WAS::Object::MailBoxGetInfo requestForAll() {
    WAS::Object::MailBoxGetInfo request;
    request.subscribe = LocalUserInfo::Instance()->Shop.isSubscribe;
    request.ver = gameVersion;
    return request;
}

/// Whoever no longer subscribes gets no more letters for it.
static auto untilSubscriptionIsKnown() {
    return until([] { return !InAppManager::Instance().IsAskingForSubscriptions(); });
}

void MailDataController::StartPlay() {
    // An empty ledger may be one that was never begun. The reply goes through UpdateMails, which
    // begins it if need be.
    if (isMailboxReachable() && LocalUserInfo::Instance()->Ledger.mails.empty()) _LoadUnseen();
}

Routine MailDataController::_LoadUnseen() {
    co_await untilSubscriptionIsKnown();
    Reply reply = co_await fetch(WAS::ServerAPI::MailBox_Get_Info, requestForAll(), Refusal::Untold);
    if (reply) UpdateMails(mailsIn(reply["new_mails"]), mailsIn(reply["mails"]), false);
}

Routine MailDataController::RequestMailInfo(bool isForceInfo) {
    // A forced request goes out even while the list is still fresh.
    if (!isMailboxReachable() || !(isForceInfo || IsGetMaillInfo())) co_return;
    Hold waiting = showWaiting(); // or an empty mailbox would be seen meanwhile
    co_await untilSubscriptionIsKnown();
    Reply reply = co_await askServer(WAS::ServerAPI::MailBox_Get_Info, requestForAll());
    if (reply) UpdateMails(mailsIn(reply["new_mails"]), mailsIn(reply["mails"]), isForceInfo);
}

void MailDataController::UpdateMails(std::vector<Mail> newMails, const std::vector<Mail>& mails, bool force) {
    _mailList = std::move(newMails);
    _mailList.insert(_mailList.end(), mails.begin(), mails.end());
    std::ranges::stable_sort(_mailList, {}, [](const Mail& mail) {
        // Mails that can still be opened come first, the soonest to expire at the top; those with
        // state 1 or nothing in them follow, in the same order.
        return std::pair(mail.state == 1 || mail.quantity < 1, ExpiryOf(mail));
    });
    // After a forced load the time of the next refresh stays as it was.
    if (!force) SetGetMailInfo(false);
    // Paid before the listeners hear of the list, so they find the rewards already granted.
    _PayOpened();
    MessageSender::Instance().GetMailList();
}

Routine MailDataController::RequestMailGetReward(int mailIdx) {
    auto mail = GetMail(mailIdx);
    // Any state but 0 means that the mail has been opened, so there is nothing to ask for.
    if (!isMailboxReachable() || !mail || mail->state != 0) co_return;
    Reply reply = co_await askServer(WAS::ServerAPI::MailBox_Get_Item, requestAbout(mailIdx), Refusal::Untold);
    if (reply) {
        _mailList = mailsIn(reply["mails"]);
        // The mail is now listed as opened, and that is what gets it paid.
        _PayOpened();
    } else {
        // The server may have opened it all the same; the list tells.
        SetGetMailInfo(true);
        if (isMailboxReachable())
            RequestMailInfo(false);
        else
            UIManager::Instance().ShowNetworkErrorPop();
    }
}

Routine MailDataController::RequestRemoveMail(int mailIdx) {
    if (!isMailboxReachable()) co_return;
    Reply reply = co_await askServer(WAS::ServerAPI::MailBox_Delete_Mail, requestAbout(mailIdx));
    if (!reply) co_return SetGetMailInfo(true);
    _mailList = mailsIn(reply["mails"]);
    MessageSender::Instance().RemoveMail(std::make_shared<Mail>(fromJson<Mail>(reply["delete_mail"])));
    _PayOpened();
}

Routine MailDataController::RequestRemoveMails() {
    if (!isMailboxReachable()) co_return;
    WAS::Object::BaseRequest request;
    Reply reply = co_await askServer(WAS::ServerAPI::MailBox_Delete_Read_Mails, request);
    if (!reply) co_return SetGetMailInfo(true);
    std::vector<int> removed;
    for (const Json& index : reply["delete_mail_idx"].items()) removed.push_back(int(index.integer()));
    // Has to come before the erasing, as GetMail can't find a mail that has left the list. One
    // that is in the ledger already isn't paid again.
    for (int mailIdx : removed)
        if (auto mail = GetMail(mailIdx)) _Pay(*mail);
    std::erase_if(_mailList, [&](const Mail& mail) { return std::ranges::count(removed, mail.mail_idx); });
    MessageSender::Instance().RemoveMails(removed);
    _NewMailCheck();
}

/// Earlier versions kept no account, only a note of what they had asked for and not paid yet.
static void beginLedger(const std::vector<Mail>& mails) {
    // An opened mail without a note counts as paid and goes into the ledger. One with a note stays
    // out, so _PayOpened pays it right afterwards.
    for (const Mail& mail : mails)
        if (mail.state != 0 && !store().has("MailClaim_" + std::to_string(mail.mail_idx)))
            LocalUserInfo::Instance()->Ledger.mails.push_back(mail.mail_idx);
    store().removeAll("MailClaim_");
}

void MailDataController::_PayOpened() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Happens once for a save, and before the loop, which would otherwise pay all mails opened
    // long ago a second time.
    if (!std::exchange(player.Ledger.countsMails, true)) beginLedger(_mailList);
    // Walks over a copy, so the loop holds even if a listener changes the list.
    for (const Mail& mail : std::vector(_mailList))
        if (mail.state != 0) _Pay(mail);
    // One that has expired is back when the server's clock was ahead, so the last ones aren't forgotten at once.
    constexpr size_t remembered = 300;
    std::vector<int>& paid = player.Ledger.mails;
    // Drops the oldest entries first, but none whose mail is still listed, since that would be
    // paid again. Of 305 entries with the first two listed and the rest gone, the third to the
    // seventh go.
    for (auto old = paid.begin(); paid.size() > remembered && old != paid.end();)
        old = GetMail(*old) ? old + 1 : paid.erase(old);
    player.SaveLedger();
    _NewMailCheck();
}

/// Of a mail that the server has opened, whichever device has asked for it.
void MailDataController::_Pay(const Mail& mail) {
    // Noted and saved before the grant, so a further call for the same mail, even from a listener,
    // stops here.
    if (!addOnce(LocalUserInfo::Instance()->Ledger.mails, mail.mail_idx)) return;
    LocalUserInfo::Instance()->SaveLedger();
    grantMail(mail);
    MessageSender::Instance().GetMailReward(std::make_shared<Mail>(mail));
}

void MailDataController::_NewMailCheck() {
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(
        E_AlarmType::Mail, int(std::ranges::count(_mailList, 0, &Mail::state)), E_AlarmActiveInfo::Red);
}
