/*
 * Covers the corrections made to a saved game at its start, which turn retired items, needless
 * guest tickets and unpaid pass rewards into mails. Each test prepares holdings, calls patch once
 * or several times and reads the mails back from the server by their reason. The main rule is that
 * a holding stays until its mail is accepted and is never mailed twice.
 */
#include "game/lobby/DataPatches.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/InventoryController.h"
#include "game/items/MailDataController.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/MailBoxGetInfo.h"
#include "game/quests/attendance/AttendanceController.h"
#include "tests/game/net/ServerTest.h"

namespace {

class DataPatchesTest : public ServerTest {
protected:
    DataPatchesTest() {
        login();
        world->add<GamePlayManager>();
        world->add<MailDataController>();
        world->add<AttendanceController>();
    }

    /// As at a start of the game.
    void patch() {
        // Only a former controller, if there is one, is removed, so each patch works with a single
        // one that is freshly initialised from the player's data.
        if (auto former = InventoryController::Instance()) world->remove(former);
        world->add<InventoryController>().Init();
        _HardCodingToPatch();
        wait();
    }
    /// The amounts in the mails of that reason.
    std::multiset<int> mailed(int reason) {
        Answer<Reply> mailbox = fetch(WAS::ServerAPI::MailBox_Get_Info, WAS::Object::MailBoxGetInfo());
        wait();
        const Json mails = mailbox.await_resume()["mails"];
        // A multiset, since the order of mails does not matter but two of the same amount must
        // both count.
        std::multiset<int> amounts;
        for (const Json& mail : mails.items())
            if (mail["reason"].integer() == reason) amounts.insert(int(mail["quantity"].integer()));
        return amounts;
    }
};

TEST_F(DataPatchesTest, RetiredItemsBecomeMailOnceAndStayUntilTheyHave) {
    for (auto [id, count] : {std::pair{10017, 3}, {10018, 2}, {30020, 1}}) player->UpdateInventoryData(id, count);
    // One mishap spoils one mail only. The item of that mail stays in the bag while the other two
    // are gone, and the next start sends it.
    server->mishaps.add(WAS::ServerAPI::INSERT_NEW_CHECK_MAIL, "1234");
    patch();
    EXPECT_TRUE(player->GetInventoryItem(10017) && !player->GetInventoryItem(10018) &&
                !player->GetInventoryItem(30020));
    patch();
    // A third start has nothing left to convert and must not add a mail.
    patch();
    EXPECT_EQ(mailed(99), (std::multiset{30, 40}));
    EXPECT_EQ(mailed(5), std::multiset{10});
}

TEST_F(DataPatchesTest, ALetterToAGuestWhoLivesHereBecomesRubies) {
    auto guests = CSVDataManager::Instance().GetTravelers(DefsValue::E_TravelerGrade::Vip);
    // Only guests invited by a ticket will do, since the fee value is used as an item id below.
    // The test needs two of them; at() throws if there are fewer.
    std::erase_if(guests,
                  [](auto* guest) { return guest->invite_fee_type != DefsValue::E_TravelerInviteFeeType::Ticket; });
    for (auto* guest : {guests.at(0), guests.at(1)}) player->UpdateInventoryData(guest->invite_fee_value, 1);
    // Only the first guest lives here, so only that ticket becomes rubies, and the second patch
    // adds no mail.
    player->SaveLocalTravelerData(guests[0]->id, *guests[0]);
    patch();
    patch();
    EXPECT_EQ(mailed(99), std::multiset{60});
    EXPECT_FALSE(player->GetInventoryItem(guests[0]->invite_fee_value));
    EXPECT_TRUE(player->GetInventoryItem(guests[1]->invite_fee_value));
}

TEST_F(DataPatchesTest, AGameThatEndsBeforeTheReplyGetsNoSecondMail) {
    for (size_t time : {1, 2}) {
        // Both starts of a round begin with this same ledger, so the second sends its request
        // again as if the first had never happened, and the count must not rise. The next round
        // begins with a later ledger, so equal items then bring a new mail: one in round 1, two in
        // round 2.
        const auto former = player->Ledger;
        for (int start = 0; start < 2; start++) {
            player->Ledger = former; // the first start was never saved
            player->UpdateInventoryData(10017, 3);
            player->UpdateInventoryData(30020, 1);
            patch();
            EXPECT_FALSE(player->GetInventoryItem(10017) || player->GetInventoryItem(30020));
            EXPECT_EQ(mailed(99).size(), time);
            EXPECT_EQ(mailed(5).size(), time);
        }
    }
}

TEST_F(DataPatchesTest, ARewardOfThePassWhoseMailFailsIsNotLostWithTheOthers) {
    constexpr auto ruby = DefsValue::E_RewardType::Ruby;
    player->Attendance.buypackageTime = 1;
    // The 6 has a 1 in its last field and is never mailed. The mail of 5 is the first to be sent
    // and meets the mishap, so 7 arrives alone and 5 follows at the next start.
    player->Attendance.specialRewardList = {{ruby, 0, 5, 0}, {ruby, 0, 6, 1}, {ruby, 0, 7, 0}};
    server->mishaps.add(WAS::ServerAPI::INSERT_NEW_CHECK_MAIL, "1234");
    patch();
    EXPECT_EQ(mailed(100), std::multiset{7});
    patch();
    EXPECT_EQ(mailed(100), (std::multiset{5, 7}));
    EXPECT_TRUE(player->Attendance.specialRewardList.empty());
}

} // namespace
