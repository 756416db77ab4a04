/*
 * Fills and empties each player's mailbox, kept as rows of the mails table whose state goes from 0
 * (unopened) to 1 (opened) to 2 (deleted). Planned mails are sent when the player fetches the
 * mailbox, on an occasion, for a traded item, a coupon or a reward; presents take their contents
 * from the request, within the limits of a plan. These ways end in send, which draws the number
 * and inserts the row. A row stays after the player has deleted it, because hasHad searches old
 * rows to keep a mail from coming twice.
 */
#include "server/Mailbox.h"

#include "engine/fields/Text.h"
#include "engine/time/Date.h"
#include "server/Seasons.h"

#include <algorithm>
#include <cmath>

namespace server {

using namespace engine;

static constexpr const char* mailColumns =
    "mail_idx, user_idx, global_mail_idx, text_ko, text_en, text_jp, text_zh_hans, text_zh_hant, reason, reward_type, "
    "reward_id, quantity, state, reg_date, rec_date, expire_date";

/// Those that the player still has.
static constexpr const char* present =
    "user_idx = ? AND state < 2 AND julianday(reg_date) + expire_date > julianday(?)";

// Both ends of the range count. Without one, it covers all the player's mails that are neither
// deleted nor expired.
static Json mails(const Call& call, int64_t from = 0, int64_t to = INT64_MAX) {
    return call.rows(mailColumns, std::string("FROM mails WHERE ") + present + " AND mail_idx BETWEEN ? AND ?",
                     {call.player, dateText(call.now), from, to});
}

/// Games remember which they have had. So that none comes under a number of those, also after an old copy of the file
/// was put back, numbers grow with time.
static int64_t nextNumber(const Call& call) {
    constexpr double beginning = 1767225600, pace = 4; // seconds: 2026, and for one mail
    // One day after the beginning the clock gives 86400 / 4 = 21600. If mails come faster than one
    // in four seconds, or the clock is behind, the last number plus one is larger and wins, so no
    // number is given out twice.
    return std::max(call.integer("SELECT seq FROM sqlite_sequence WHERE name = 'mails'") + 1,
                    int64_t((call.now - beginning) / pace));
}

/// A language in which nothing was written gets the English text, as those do that have none of their own.
static void send(const Call& call, const PlannedMail& mail, double when) {
    auto text = [&](const std::string& own) { return own.empty() ? mail.text_en : own; };
    call.run("INSERT INTO mails (mail_idx, user_idx, global_mail_idx, text_ko, text_en, text_jp, text_zh_hans, "
             "text_zh_hant, reason, reward_type, reward_id, quantity, reg_date, expire_date) "
             "VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
             {nextNumber(call), call.player, int64_t(mail.id), text(mail.text_ko), mail.text_en, text(mail.text_jp),
              text(mail.text_zh_hans), text(mail.text_zh_hant), int64_t(mail.reason), int64_t(mail.reward_type),
              int64_t(mail.reward_id), int64_t(mail.quantity), dateText(when), int64_t(mail.expire_date)});
}
static void send(const Call& call, const PlannedMail& mail) { send(call, mail, call.now); }

// Without a day the pattern is just '%' and fits any date; with one, it fits any time on that day.
// The state is not asked for, so opened and deleted mails count as well.
static bool hasHad(const Call& call, const PlannedMail& mail, const std::string& day = "") {
    return call.integer("SELECT 1 FROM mails WHERE user_idx = ? AND global_mail_idx = ? AND reg_date LIKE ? || '%'",
                        {call.player, int64_t(mail.id), day});
}

/// The store only says that a subscription has ended, not when. It is paid for thirty days at a time.
static double endOfPaidMonth(const Call& call, const PlannedMail& mail) {
    constexpr double month = 30 * secondsPerDay;
    auto paid = parseDate(
        call.string("SELECT max(paydate) FROM purchases WHERE user_idx = ? AND itemcode = ?", {call.player, mail.key}));
    // The last daily mail shows how long the subscription was known to run, and so which month was
    // the last one paid.
    auto last = parseDate(call.string("SELECT max(reg_date) FROM mails WHERE user_idx = ? AND global_mail_idx = ?",
                                      {call.player, int64_t(mail.id)}));
    // Zero lies before any day that sendDaily looks at, so it sends nothing.
    if (!paid || !last) return 0;
    // With the last mail 35 days after the payment, floor(35 / 30) + 1 = 2 months are paid, and
    // the end is day 60. A last mail older than the payment counts as day 0, which gives the first
    // month, up to day 30.
    return *paid + (std::floor(std::max(0.0, *last - *paid) / month) + 1) * month;
}

/// Days on which nobody asked have theirs too, as long as it would still be there. None come for days between two
/// subscriptions.
static void sendDaily(const Call& call, const PlannedMail& mail, bool isSubscribed) {
    // Mails up to this number belong to a subscription that has ended, and do not show that the
    // present one has begun.
    const int64_t unpaid = call.integer("SELECT last_unpaid_mail FROM players WHERE user_idx = ?", {call.player});
    const double end = isSubscribed ? call.now : endOfPaidMonth(call, mail);
    // Goes from the oldest day to today, since a mail sent for one day is what lets the next day
    // count as begun. With an expire_date of 7 it starts 6 days ago; a mail from 7 days ago would
    // be gone already.
    for (int ago = mail.expire_date - 1; ago >= 0; ago--) {
        const double when = call.now - ago * secondsPerDay;
        if (when > end) return;
        // Today needs no earlier mail while the subscription runs, so the first one can come at
        // all. Any other day needs a mail from before that day with a number above the mark. A
        // date with a time sorts after its bare day, so mails of the same day do not count as
        // earlier.
        bool hasBegun = (isSubscribed && ago == 0) ||
                        call.integer("SELECT 1 FROM mails WHERE user_idx = ? AND global_mail_idx = ? AND "
                                     "reg_date < ? AND mail_idx > ?",
                                     {call.player, int64_t(mail.id), dayText(when), unpaid});
        // The mail gets the date of its own day, so one for two days ago has two days less left.
        // Its number is new all the same, and getMails lists it as new.
        if (hasBegun && !hasHad(call, mail, dayText(when))) send(call, mail, when);
    }
}

// Only for Once does an earlier mail stand in the way. For other occasions each call sends again,
// so the caller decides how often.
void sendMails(const Call& call, MailOccasion occasion) {
    for (const PlannedMail& mail : call.plans.mails) {
        if (mail.occasion != occasion) continue;
        if (occasion == MailOccasion::Once && hasHad(call, mail)) continue;
        send(call, mail);
    }
}

// Counts the mails of all players, as they share one row of numbers.
static int64_t newestMail(const Call& call) { return call.integer("SELECT max(mail_idx) FROM mails"); }

// The device that last reported a subscription is the one that may report its end. If a phone has
// subscribed and a tablet of the same player says 0, the tablet's call returns early and changes
// nothing.
static void sendToSubscriber(const Call& call) {
    const bool isSubscribed = call.params["subscribe"].integer() == 1;
    if (isSubscribed) call.run("UPDATE players SET subscribed_on = ? WHERE user_idx = ?", {call.device, call.player});
    if (call.string("SELECT subscribed_on FROM players WHERE user_idx = ?", {call.player}) != call.device) return;
    for (const PlannedMail& mail : call.plans.mails) {
        if (mail.occasion != MailOccasion::Subscriber) continue;
        sendDaily(call, mail, isSubscribed);
        // Whoever renews it on the day on which it has ended has had that day's already.
        if (isSubscribed)
            call.run("UPDATE players SET last_unpaid_mail = min(last_unpaid_mail, (SELECT max(mail_idx) - 1 FROM mails "
                     "WHERE user_idx = ?1 AND global_mail_idx = ?2)) WHERE user_idx = ?1",
                     {call.player, int64_t(mail.id)});
    }
    // Comes after the loop, because sendDaily needs the old mark to fill in the days still paid
    // for. From here on, none of the mails sent so far lets a day count as begun.
    if (!isSubscribed)
        call.run("UPDATE players SET last_unpaid_mail = ? WHERE user_idx = ?", {newestMail(call), call.player});
}

/// Those that come again and again are not kept for ever. The others stay, so that none comes twice; and so do the
/// newest, which tell how long somebody has subscribed, and for a long while what nobody has opened: the clock may be
/// wrong.
static void forgetOldMails(const Call& call) {
    // With an expire_date of 7, an opened or deleted mail goes after 7 days, and an unopened one
    // after 407.
    constexpr int64_t muchLater = 400; // days
    for (const PlannedMail& mail : call.plans.mails)
        if (mail.occasion == MailOccasion::Help || mail.occasion == MailOccasion::Subscriber)
            call.run("DELETE FROM mails WHERE user_idx = ?1 AND global_mail_idx = ?2 AND "
                     "julianday(reg_date) + expire_date + iif(state = 0, ?3, 0) < julianday(?4) AND "
                     "mail_idx < (SELECT max(mail_idx) FROM mails WHERE user_idx = ?1 AND global_mail_idx = ?2)",
                     {call.player, int64_t(mail.id), muchLater, dateText(call.now)});
}

Json getMails(const Call& call) {
    // Has to be read before anything is sent: numbers above it are the new mails, the rest are the
    // known ones. Taken later, it would put new mails among the known. On the next call, today's
    // new mails are known ones.
    const int64_t known = newestMail(call);
    sendMails(call, MailOccasion::Once);
    sendRankRewards(call);
    sendToSubscriber(call);
    forgetOldMails(call);
    return object({{"new_mails", mails(call, known + 1)}, {"mails", mails(call, 0, known)}});
}

/// Refuses a mail that is not there any more, or not the player's.
Json openMail(const Call& call) {
    int64_t mail = call.count("mail_idx");
    // Asking for state 0 refuses a second opening, so a reward cannot be had twice from one mail.
    require(call.integer(std::string("SELECT 1 FROM mails WHERE ") + present + " AND mail_idx = ? AND state = 0",
                         {call.player, dateText(call.now), mail}));
    // The number alone is enough here, as the check above has tied it to this player.
    call.run("UPDATE mails SET state = 1, rec_date = ? WHERE mail_idx = ?", {dateText(call.now), mail});
    return object(
        {{"mails", mails(call)}, {"update_mail", call.row(mailColumns, "FROM mails WHERE mail_idx = ?", {mail})}});
}

/// One that is gone already may come again, as the answer was lost.
Json deleteMail(const Call& call) {
    int64_t mail = call.count("mail_idx");
    // An unopened mail is refused, so its reward is not lost by mistake. The row is read before
    // the change, and the reply shows the state it had until now.
    Json deleted =
        call.row(mailColumns, "FROM mails WHERE user_idx = ? AND mail_idx = ? AND state > 0", {call.player, mail});
    require(!deleted.isNone());
    // Marks the row and does not remove it, so that hasHad still finds a mail that comes once.
    call.run("UPDATE mails SET state = 2 WHERE mail_idx = ?", {mail});
    return object({{"mails", mails(call)}, {"delete_mail", deleted}});
}

Json deleteReadMails(const Call& call) {
    Json deleted = Json::list();
    // Takes opened mails of any age, expired ones too, except those with reason 1. RETURNING names
    // just the rows changed by this call, so asking again gives an empty list, where deleteMail
    // would repeat its answer.
    call.database.run("UPDATE mails SET state = 2 WHERE user_idx = ? AND state = 1 AND reason <> 1 RETURNING mail_idx",
                      {call.player}, [&](Database::Row& row) { deleted.add(std::get<int64_t>(row[0])); });
    return object({{"delete_mail_idx", deleted}});
}

MailReward mailRewardOf(DefsValue::E_RewardType type) {
    using Reward = DefsValue::E_RewardType;
    // Recipes and event materials travel as items, so the way back from a mail's reward to the
    // game's type is not unique.
    static const std::map<Reward, MailReward> kinds{{Reward::Gold, MailReward::Gold},
                                                    {Reward::Heart, MailReward::Heart},
                                                    {Reward::Ruby, MailReward::Ruby},
                                                    {Reward::Ticket, MailReward::Ticket},
                                                    {Reward::Item, MailReward::Item},
                                                    {Reward::Recipe, MailReward::Item},
                                                    {Reward::EventMaterial, MailReward::Item},
                                                    {Reward::Deco, MailReward::Deco},
                                                    {Reward::MaxExtendDeco, MailReward::DecoLimit},
                                                    {Reward::BGM, MailReward::Music},
                                                    {Reward::Dia, MailReward::Dia},
                                                    {Reward::RainbowCoin, MailReward::RainbowCoin},
                                                    {Reward::HealingPoint, MailReward::HealingPoint},
                                                    {Reward::InviteTraveler, MailReward::Traveler},
                                                    {Reward::Token, MailReward::Token}};
    // The type may be cast from a number in the request and match no enumerator, hence a search
    // that can end in None.
    auto kind = kinds.find(type);
    return kind == kinds.end() ? MailReward::None : kind->second;
}

/// What the game asks for itself must not fill the disk.
static void requireRoom(const Call& call) {
    // Counts all mails dated today, also those that the server sent by itself. With 99 the next
    // one passes, with 100 it is refused.
    constexpr int most = 100;
    require(call.integer("SELECT count(*) FROM mails WHERE user_idx = ? AND reg_date LIKE ? || '%'",
                         {call.player, dayText(call.now)}) < most);
}

/// A game that asks again under the same number has not heard the first reply. It is there, as wanted.
static void sendOnce(const Call& call, PlannedMail mail) {
    // Number 7 is stored as global_mail_idx -7, where hasHad finds it when the request is
    // repeated. Without a number, or with one out of range, the mail keeps its id and is sent each
    // time. The upper bound keeps the cast to int exact.
    if (int64_t number = call.params["number"].integer(0); number > 0 && number < INT32_MAX) {
        mail.id = -int(number);
        if (hasHad(call, mail)) return;
    }
    // Checked after the search for a repeat, so a request that was already fulfilled succeeds even
    // when the day is full.
    requireRoom(call);
    send(call, mail);
}

Json sendPresent(const Call& call) {
    // The reason must be one of the planned presents, and that plan then limits type, quantity and
    // repetition.
    auto plan = std::ranges::find(call.plans.presents, call.count("reason"), &PlannedPresent::reason);
    require(plan != call.plans.presents.end());
    PlannedMail mail{.reason = plan->reason,
                     .reward_type = mailRewardOf(DefsValue::E_RewardType(call.count("reward_type")))};
    require(mail.reward_type != MailReward::None);
    // None in the plan leaves the type open; otherwise the request has to name the same one.
    require(plan->reward_type == MailReward::None || plan->reward_type == mail.reward_type);
    constexpr size_t longest = 500;
    mail.text_ko = call.text("text_ko", longest);
    mail.text_en = call.text("text_en", longest);
    mail.text_jp = call.text("text_jp", longest);
    mail.text_zh_hans = call.text("text_zh_hans", longest);
    mail.text_zh_hant = call.text("text_zh_hant", longest);
    mail.reward_id = int(call.count("reward_id"));
    mail.quantity = int(call.number("quantity", 1, plan->most));
    mail.expire_date = int(call.number("expire_date", 1, 100));
    // Looks for the reason and not for the number, so a new number does not help. The answer is
    // the same as after sending, and the game can take the present as given.
    if (plan->once &&
        call.integer("SELECT 1 FROM mails WHERE user_idx = ? AND reason = ?", {call.player, int64_t(plan->reason)}))
        return {};
    sendOnce(call, mail);
    return {};
}

/// None when no mail is planned for it.
static const PlannedMail* findMail(const Call& call, MailOccasion occasion, const std::string& key) {
    // The first fitting mail in the plan wins, and upper and lower case make no difference. The
    // pointer leads into call.plans and must not outlive it.
    auto mail = std::ranges::find_if(call.plans.mails, [&](const PlannedMail& planned) {
        return planned.occasion == occasion && equalIgnoringCase(planned.key, key);
    });
    return mail == call.plans.mails.end() ? nullptr : &*mail;
}

void sendReward(const Call& call, MailOccasion occasion, DefsValue::E_RewardType type, int id, int quantity) {
    const PlannedMail* planned = findMail(call, occasion, "");
    if (!planned) throw Error("no mail is planned for " + enumName(occasion));
    // Fills in a copy, so the plan stays as it was read.
    PlannedMail mail = *planned;
    mail.reward_type = mailRewardOf(type);
    mail.reward_id = id;
    mail.quantity = quantity;
    send(call, mail);
}

Json tradeItem(const Call& call) {
    const PlannedMail* planned = findMail(call, MailOccasion::Item, call.text("item_id", 20));
    require(planned);
    PlannedMail mail = *planned;
    // The plan says how much one trade gives: with a planned 5 and a count of 3, the mail holds
    // 15.
    mail.quantity *= int(call.number("count", 1, 1000));
    sendOnce(call, mail);
    return {};
}

Json checkCoupon(const Call& call) {
    // These values go to the game as they are: 0, 1 and 2.
    enum { Sent, Unknown, Used };
    const PlannedMail* mail = findMail(call, MailOccasion::Coupon, call.typed("coupon"));
    // A coupon stays used after its mail has been deleted, as hasHad ignores the state.
    int result = !mail ? Unknown : hasHad(call, *mail) ? Used : Sent;
    if (result == Sent) send(call, *mail);
    return object({{"result", result}});
}

Json couponState(const Call& call) {
    // Tells whether any coupon is planned at all, not whether this player can still use one.
    bool anyCoupon =
        std::ranges::find(call.plans.mails, MailOccasion::Coupon, &PlannedMail::occasion) != call.plans.mails.end();
    return object({{"status", int(anyCoupon)}});
}

} // namespace server
