/*
 * Runs the mailbox against the test server: mails are written straight into the server's database,
 * asked for through MailDataController, and the outcome is read back from the player's balances,
 * bag and ledger. The recurring question is whether a mail pays exactly once when its reply is
 * lost, comes late or is asked for again. A typical test posts a mail, requests its reward, waits,
 * fetches the mailbox anew and compares with a balance taken beforehand. Others look at the order
 * of the list, the alarm at a start, and rewards that act at once instead of going into the bag.
 */
#include "engine/ui/ListView.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/RandomBoxPoolData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/items/MailRewards.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/MailReward.h"
#include "tests/game/items/ItemsTest.h"

namespace {

class MailTest : public ItemsTest {
protected:
    static MailDataController& mailbox() { return *MailDataController::Instance(); }

    /// Gives its index, once the game has it.
    int post(MailReward kind, int id, int quantity, int days = 7) {
        // The INSERT selects from players, so it writes one mail for each player row, and the
        // callback keeps the mail_idx of the last row returned. The reward is not checked here,
        // which lets tests post kinds and ids that the game does not know.
        int64_t index = 0;
        Database(serverFile)
            .run("INSERT INTO mails (user_idx, global_mail_idx, reason, reward_type, reward_id, quantity, reg_date, "
                 "expire_date) SELECT user_idx, 0, 2, ?, ?, ?, ?, ? FROM players RETURNING mail_idx",
                 {int64_t(kind), int64_t(id), int64_t(quantity), dateText(now()), int64_t(days)},
                 [&](Database::Row& row) { index = std::get<int64_t>(row[0]); });
        // The client must know the mail before a test can ask for it by its index, so the index is
        // handed out only after a forced look.
        fetch();
        return int(index);
    }
    static void fetch() {
        mailbox().RequestMailInfo(true);
        wait(10);
    }
    void loseReplies(const char* api) {
        // An entry is used up by a single call, so three are queued to let the repeats of a
        // request fail as well.
        for (int attempt = 0; attempt < 3; attempt++) server->mishaps.add(api, "half");
    }
};

} // namespace

// Runs every reward kind through three fates of the reply. Each pass posts a mail of 3, claims it
// and expects the balance to be up by exactly 3, then claims it once more and expects no further
// change.
TEST_F(MailTest, EachKindPaysOnceWhateverBecomesOfTheReply) {
    auto item = [](int id) { return [id] { return BigInteger(inventory().GetItemCount(id)); }; };
    struct Kind {
        MailReward kind;
        int id;
        std::function<BigInteger()> held;
    };
    // The balances are held as functions, not values, because each is read several times in a
    // pass, before and after a restart.
    const Kind kinds[]{{MailReward::Gold, 0, [] { return money().GetTotalLocalGold(); }},
                       {MailReward::Heart, 0, [] { return money().GetTotalLocalHeart(); }},
                       {MailReward::Ruby, 0, [] { return money().GetTotalRuby(); }},
                       {MailReward::Ticket, 0, [] { return money().GetTotalTicket(); }},
                       {MailReward::Dia, 0, [] { return money().GetTotalDia(); }},
                       {MailReward::RainbowCoin, 0, [] { return money().GetRainbowCoin(); }},
                       {MailReward::Token, 91001, [] { return money().GetToken(); }},
                       {MailReward::Item, 10003, item(10003)},
                       {MailReward::Item, 26001, item(26001)},
                       {MailReward::Item, 30011, item(30011)},
                       {MailReward::Item, 90231, item(90231)},
                       {MailReward::Traveler, DefsValue::ConstantValue::MAIL_PUZZLE_POINT_ID,
                        [this] { return player->GetLocalPersonalOpenBoxPoint(); }}};
    enum Reply { Arrives, IsLost, ComesTooLate };
    for (Reply reply : {Arrives, IsLost, ComesTooLate})
        for (const Kind& kind : kinds) {
            SCOPED_TRACE(enumName(kind.kind) + " " + std::to_string(kind.id) + ", reply " + std::to_string(reply));
            // Set on each pass and not once before the loop, since a pass with a late reply clears
            // the client and restarts.
            player->User.tokenEventID = 30;
            player->SaveLocalUserData();
            int mail = post(kind.kind, kind.id, 3);
            // Read after the mail is posted but before it is claimed, so the difference later on
            // comes from this claim alone.
            BigInteger before = kind.held();
            if (reply == IsLost) loseReplies(WAS::ServerAPI::MailBox_Get_Item);
            mailbox().RequestMailGetReward(mail);
            // The second request follows without a wait, while the first may still be under way,
            // as with a double tap. Together they may pay 3, not 6.
            if (reply == Arrives) mailbox().RequestMailGetReward(mail);
            if (reply == ComesTooLate) {
                // Waits until the HTTP work is done but gives the game no turn to use the reply.
                // The assertion below proves that nothing was credited yet, so the clearing and
                // restart really fall between the server's work and the client's.
                httpThread().waitForAll();
                ASSERT_EQ(kind.held(), before);
                client->Clear();
                restart();
            }
            wait(300);
            // A payment whose reply never reached the game may only come with a new look at the
            // mailbox, so the balance is checked after it.
            fetch();
            EXPECT_EQ(kind.held(), before + 3);
            mailbox().RequestMailGetReward(mail);
            fetch();
            EXPECT_EQ(kind.held(), before + 3);
        }
}

// The alarm at a start is meant for a player who has never taken a mail. Each call of isTold
// restarts the game, so the answer has to come from saved state and not from memory.
TEST_F(MailTest, AStartTellsOfLettersUntilTheFirstWasTaken) {
    auto isTold = [this] {
        restart();
        mailbox().StartPlay();
        wait(20);
        return GamePlayManager::Instance()->GameAlarmController().IsAlarm(E_AlarmType::Mail);
    };
    EXPECT_TRUE(isTold());
    EXPECT_TRUE(isTold()) << "it still waits";
    // Takes a mail that this test did not post, so the list must already hold one here; front() of
    // an empty list would be undefined.
    mailbox().RequestMailGetReward(mailbox().mailList().front().mail_idx);
    post(MailReward::Gold, 0, 1);
    EXPECT_FALSE(isTold()) << "of the next the mailbox tells";
}

TEST_F(MailTest, WhatWouldNotArriveIsNotGiven) {
    // A braced list is evaluated from left to right, and all four mails are posted before the
    // first is claimed.
    for (int mail : {post(MailReward::Token, 91002, 5), post(MailReward(77), 0, 5), post(MailReward::Item, 19999, 5),
                     post(MailReward::Music, 4, 5)}) {
        mailbox().RequestMailGetReward(mail);
        wait(20);
        // State 1 is also what the last test of this class writes for mails that were claimed
        // before. The mail is thus used up even where nothing is credited.
        EXPECT_EQ(mailbox().GetMail(mail)->state, 1);
    }
    EXPECT_EQ(money().GetToken(), 0);
    EXPECT_TRUE(player->Inventory.list.empty());
    // The music mail differs from the other three: its entry is open afterwards, while the token
    // balance and the bag stay empty.
    EXPECT_TRUE(player->GetBgmData(4).open);
    // A non-empty text from obstacleTo means that the reward cannot be given. The token 91002 is
    // the same one whose mail credited nothing above.
    EXPECT_NE(obstacleTo({.reward_type = int(MailReward::Package), .reward_id = -5}), "");
    EXPECT_NE(obstacleTo({.reward_type = int(MailReward::Token), .reward_id = 91002}), "");
}

TEST_F(MailTest, AGuestWhoIsHereAlreadyBringsRubies) {
    const auto& guest = *CSVDataManager::Instance().GetTravelerData(10005);
    // Saving the guest first makes the mail's traveler a duplicate, which is paid in rubies. The
    // amount is read from the constants, so a change of that value does not break the test.
    player->SaveLocalTravelerData(guest.id, guest);
    const BigInteger rubies = money().GetTotalRuby();
    mailbox().RequestMailGetReward(post(MailReward::Traveler, guest.id, 1));
    wait(300);
    EXPECT_EQ(money().GetTotalRuby(),
              rubies + CSVDataManager::Instance().constantData().traveler_ticket_duplicate_ruby);
}

TEST_F(MailTest, WhatCanBeTakenComesFirstAndReadOnesCanBeCleared) {
    // The lifetimes are chosen to tell the sort keys apart: read expires first of all, after 1
    // day, yet must come behind soon with 3 and late with 7, because it can no longer be taken.
    // The mail with quantity 0 counts as not takeable too.
    int read = post(MailReward::Gold, 0, 1, 1), empty = post(MailReward::Gold, 0, 0, 2);
    int late = post(MailReward::Gold, 0, 1, 7), soon = post(MailReward::Gold, 0, 1, 3);
    mailbox().RequestMailGetReward(read);
    wait(20);
    fetch();
    auto listed = [] {
        std::vector<int> indexes;
        // Only mails with a global_mail_idx of 0, as post writes them, are compared; others may be
        // in the mailbox as well.
        for (const auto& mail : mailbox().mailList())
            if (mail.global_mail_idx == 0) indexes.push_back(mail.mail_idx);
        return indexes;
    };
    EXPECT_EQ(listed(), (std::vector{soon, late, read, empty}));
    EXPECT_TRUE(GamePlayManager::Instance()->GameAlarmController().IsAlarm(E_AlarmType::Mail));

    EXPECT_TRUE(mailbox().IsGetMaillInfo()) << "a forced look leaves the next one due";
    mailbox().RequestMailInfo(false);
    mailbox().RequestRemoveMails();
    wait(20);
    EXPECT_FALSE(mailbox().IsGetMaillInfo());
    // Clearing removes the mail that was claimed but leaves the empty one, which nobody has
    // claimed.
    EXPECT_EQ(listed(), (std::vector{soon, late, empty}));
}

TEST_F(MailTest, SomeItemsTakeEffectInsteadOfGoingIntoTheBag) {
    // The value_scale of 9 in the box's row names the pool_id of 9 in the next table, whose single
    // row pays 7 Dia.
    GivenRows<CSVData::ItemData> items(
        "id,value_scale,item_type\n30101,0,Talent\n30102,0,Whale_Skin\n30103,9,RandomBox\n");
    GivenRows<CSVData::RandomBoxPoolData> box("id,pool_id,select_rate,reward_type,reward_amount\n1,9,1,Dia,7\n");
    BaseCampController& camp = *BaseCampController::Instance();
    camp.Init();
    auto talent = [] { return BaseCampController::TalentValue(DefsValue::E_BaseCampTalentType::IncreaseProductGold); };
    auto before = talent();
    for (int id : {30101, 30102, 30103}) {
        mailbox().RequestMailGetReward(post(MailReward::Item, id, 2));
        wait(20);
    }
    EXPECT_GT(talent(), before);
    // The mail holds a quantity of 2, yet 7 Dia are expected and not 14.
    EXPECT_EQ(money().GetTotalDia(), 7);
    EXPECT_TRUE(player->Inventory.list.empty());
}

TEST_F(MailTest, AMailLeavesTheOpenMailboxWhenItExpires) {
    post(MailReward::Gold, 0, 1'500'000, 1);
    UIManager::Instance().Show(E_UIType::MailBoxUI);
    wait(30);
    Ref<ListView> mails = UIManager::Instance().GetUI(E_UIType::MailBoxUI)->object().find<ListView>();
    int listed = mails->count();
    // The letters count powers of a thousand, A for the first and B for the second, so 1,500,000
    // reads 1.50B. The mail is in row 0 because it has the shortest time left.
    EXPECT_EQ(mails->rowOf(0)->find("rewardAmountText")->get<Text>()->text(), "1.50B");
    // One second more than the single day that the mail lives. The window stays open meanwhile, so
    // the list has to drop the row by itself, and a new look at the mailbox falls due.
    pass(GameTimer::ONE_DAY + 1);
    wait(90);
    EXPECT_EQ(mails->count(), listed - 1);
    EXPECT_TRUE(mailbox().IsGetMaillInfo());
}

TEST_F(MailTest, APackagePaysOnceThoughItsReplyIsLostAndItComesAgain) {
    constexpr int sweetWind = 17, itsItem = 30008;
    const BigInteger rubies = money().GetTotalRuby();
    const int items = inventory().GetItemCount(itsItem);
    const int first = post(MailReward::Package, sweetWind, 1), second = post(MailReward::Package, sweetWind, 1);
    loseReplies(WAS::ServerAPI::MailBox_Get_Item);
    // The first mail is claimed with its replies lost, then claimed again, then a second mail
    // brings the same package. The expected totals are the same in all three rounds: 200 rubies
    // and 5 items more than at the outset, paid in the first round and never again.
    for (int mail : {first, first, second}) {
        mailbox().RequestMailGetReward(mail);
        wait(60);
        fetch();
        // With a restart between two looks, the totals checked below must have survived in saved
        // data, and the second look must not add to them.
        restart();
        fetch();
        EXPECT_EQ(money().GetTotalRuby(), rubies + 200);
        EXPECT_EQ(inventory().GetItemCount(itsItem), items + 5);
        EXPECT_FALSE(player->IsCanPackageBuy(sweetWind, 0));
    }
}

// Both mails are already claimed on the server and the client's ledger is empty, so only the
// stored MailClaim_ mark tells them apart. The marked one of 20 is still owed, while the one of 3
// counts as paid.
TEST_F(MailTest, WhatAnEarlierVersionHasPaidIsNotPaidAgain) {
    const int paid = post(MailReward::Ruby, 0, 3), asked = post(MailReward::Ruby, 0, 20);
    Database(serverFile).run("UPDATE mails SET state = 1 WHERE mail_idx IN (?, ?)", {int64_t(paid), int64_t(asked)});
    player->Ledger = {};
    store().set("MailClaim_" + std::to_string(asked), true);
    const BigInteger rubies = money().GetTotalRuby();
    for (int looks = 0; looks < 2; looks++) {
        fetch();
        // The first look pays the 20 and the second must not repeat it: neither 23 nor 40 would be
        // right.
        EXPECT_EQ(money().GetTotalRuby(), rubies + 20);
    }
}
