/*
 * Replaces outdated items and unclaimed pass rewards with mails from the server.
 * _HardCodingToPatch looks for what applies and builds one request for each find; askForMail sends
 * it and, only after a successful reply, runs the callback that alters the save. The numbers sent
 * along are derived from saved data, so a repeated request carries the same number as the one
 * before.
 */
#include "game/lobby/DataPatches.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/InventoryController.h"
#include "game/items/ItemElement.h"
#include "game/items/MailDataController.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/MailBoxChangeItem.h"
#include "game/net/records/MailInsert.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/GuestLetters.h"
#include "game/ui/Words.h"

// The request and the callback are taken by value because the coroutine goes on after its caller
// has returned.
template <class Request>
static Routine askForMail(MailDataController& mails, const char* api, Request request, Callback<void()> sent) {
    // A failed request ends here with the save untouched, which leaves the item or reward to be
    // found again by the next run. After a success the save is changed first and the mails are
    // fetched second.
    if (!co_await fetch(api, request)) co_return;
    sent();
    mails.RequestMailInfo(true);
}

static Callback<void()> removing(int itemId) {
    return [itemId] {
        LocalUserInfo& player = *LocalUserInfo::Instance();
        player.RemoveInventoryItem(itemId);
        // This entry is what moves numberOf on, so a later exchange of the same item gets a new
        // number. It is written only after the reply, together with the removal.
        player.Ledger.exchanged.push_back(itemId);
        player.SaveLedger();
    };
}

/// The same until the item has gone: a game that ended before it heard the reply asks for the same mail again.
static int numberOf(int itemId) {
    constexpr int most = 100; // times
    auto times = std::ranges::count(LocalUserInfo::Instance()->Ledger.exchanged, itemId);
    // Each item has 100 numbers of its own. Item 10017 starts at 1001701, gets 1001702 after one
    // exchange and returns to 1001701 after a hundred, while 10018 begins at 1001801, so the
    // ranges do not meet.
    return itemId * most + int(times % most) + 1;
}

static void _CheckWrongData(int itemId) {
    int count = InventoryController::Instance()->GetItemCount(itemId);
    askForMail(*MailDataController::Instance(), WAS::ServerAPI::MailBox_Change_Item_Mail,
               WAS::Object::MailBoxChangeItem{.item_id = itemId, .count = count, .number = numberOf(itemId)},
               removing(itemId));
}

static void _ChangeItemToMail(const std::string& text, WAS::Object::MailInsert mail, Callback<void()> sent) {
    // The text arrives already put into words, so all five language fields get the same one.
    mail.text_ko = mail.text_en = mail.text_jp = mail.text_zh_hans = mail.text_zh_hant = text;
    mail.expire_date = 10;
    askForMail(*MailDataController::Instance(), WAS::ServerAPI::INSERT_NEW_CHECK_MAIL, mail, std::move(sent));
}

// Pays for the whole stack in a single mail: three of an item at a rate of 10 become 30 rubies.
// The callback then removes the item.
static void changeToRubies(int itemId, int rate) {
    InventoryController& items = *InventoryController::Instance();
    _ChangeItemToMail(
        localText("local_system_item_delete_desc", items.GetItem(itemId)->GetName(), Phrase("local_currency")),
        {.reward_type = DefsValue::E_RewardType::Ruby,
         .quantity = items.GetItemCount(itemId) * rate,
         .reason = 99,
         .number = numberOf(itemId)},
        removing(itemId));
}

/// Whose guest has come in another way.
static void changeLettersOfNoUse() {
    CSVDataManager& tables = CSVDataManager::Instance();
    // A letter is exchanged only if its guest is invited by ticket, the player holds that ticket
    // and the guest is here for good. A guest who is here for a while only leaves the letter
    // usable.
    for (const CSVData::TravelerData* guest : tables.TravelerData())
        if (guest->invite_fee_type == DefsValue::E_TravelerInviteFeeType::Ticket &&
            InventoryController::Instance()->IsHaveItem(guest->invite_fee_value) &&
            GuestLetters::isHereForGood(guest->id))
            changeToRubies(guest->invite_fee_value, tables.constantData().traveler_ticket_duplicate_ruby);
}

/// Each reply ticks off its own reward, so that one which fails is not lost with the others.
static void tickOffPassReward(size_t index) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto& rewards = player.Attendance.specialRewardList;
    // The list may have been cleared before this reply arrives, hence the check. It is cleared
    // only once no reward is left open, because removing single entries would shift the indexes
    // that other replies still carry.
    if (index < rewards.size()) rewards[index].getReward = 1;
    if (std::ranges::none_of(rewards, [](auto& reward) { return reward.getReward == 0; })) rewards.clear();
    player.SaveAttendanceData();
}

static void mailPassRewards() {
    const auto& rewards = LocalUserInfo::Instance()->Attendance.specialRewardList;
    for (size_t index = 0; index < rewards.size(); index++) {
        const auto& reward = rewards[index];
        if (reward.getReward != 0) continue;
        // The number is the place in the list plus one and stays the same between starts, as
        // settled rewards keep their place. If the second of three fails, the next start asks for
        // that one alone, again as number 2.
        _ChangeItemToMail(localText("local_event_reward_desc", Phrase("local_shop_name_attendance_pass")),
                          {.reward_type = reward.reward_type,
                           .reward_id = reward.reward_id,
                           .quantity = reward.reward_amount,
                           .reason = 100,
                           .number = int(index) + 1},
                          [index] { tickOffPassReward(index); });
    }
}

void _HardCodingToPatch() {
    // Offline nothing is tried and nothing is lost, since every step below needs the server. The
    // requests are not awaited here, so their replies may come in any order.
    if (!WASServerClient::Instance().IsConnectNetwork()) return;
    InventoryController& items = *InventoryController::Instance();
    for (int itemId : {30019, 30020})
        if (items.IsHaveItem(itemId)) _CheckWrongData(itemId);
    for (auto [itemId, rate] : {std::pair{10017, 10}, std::pair{10018, 20}})
        if (items.IsHaveItem(itemId)) changeToRubies(itemId, rate);
    changeLettersOfNoUse();
    if (AttendanceController::Instance()->IsAttendanceSpecialRewardOn()) mailPassRewards();
}
