/*
 * Checks what an invitation costs, when it is refused, and how newcomers are introduced. Tests set
 * constants and the last open area before start(), invite by way of the roster, and compare gold,
 * rubies and tickets with what was there before. Prices depend on table rows and on the number of
 * guests, so both are controlled or read anew for each case.
 */
#include "game/rewards/Grant.h"
#include "tests/game/travelers/RosterTest.h"

using InvitationsTest = RosterTest;
using Fee = DefsValue::E_TravelerInviteFeeType;

TEST_F(InvitationsTest, FeeAndBonusGrowWithTheGuests) {
    constants.basic_invite_fee = 100;
    constants.product_bonus_scale_by_tourist_count = 1.1f;
    start();
    EXPECT_EQ(travelers.InviteFee(), 100);
    EXPECT_EQ(travelers.GetTravelVisitGoldBonus(), 1);
    travelers.InviteNormalTravelerFree(2);
    travelers.InviteVipTravler(row(10001), false, true);
    EXPECT_EQ(travelers.InviteFee(), 300) << "special guests don't raise it";
    // Two guests give 1.1 twice over, so the special one counts here although it leaves the fee
    // alone. The float 1.1f is slightly more than 1.1, which explains the last digit.
    EXPECT_NEAR(travelers.GetTravelVisitGoldBonus(), 1.21000005, 1e-8);
    skill(Effect::DecreaseInviteTravelerFee, 0.5f);
    // Called after the skill is added, so that the fee of 300 is worked out again and halved.
    travelers.UpdateTravelerData();
    EXPECT_EQ(travelers.InviteFee(), 150);
}

TEST_F(InvitationsTest, EachIsPaidInItsOwnWay) {
    // The type and value are written into the traveler's row for one case. In the amounts taken,
    // -1 for gold stands for the usual fee, which can't be a fixed number because it grows with
    // the guests.
    struct Case {
        int id;
        Fee type;
        int value, anyTickets;
        std::array<int, 4> taken; ///< gold, rubies, tickets for anybody, tickets of its own
    };
    constexpr int anyTicket = 38001, ownTicket = 30033, standardFee = -1;
    areas._lastOpenId = 20;
    start();
    money.AddFreeRuby(1000, true);
    items.AddItem(ownTicket, 5, false);
    // Gold values of -1 and 0 both mean the usual fee. A ticket for anybody replaces that fee, as
    // with 5, but isn't taken for a price in rubies, as with 5001.
    for (Case given : {Case{2, Fee::Gold, -1, 0, {standardFee, 0, 0, 0}},
                       {3, Fee::Gold, 0, 0, {standardFee, 0, 0, 0}},
                       {4, Fee::Gold, 70, 0, {70, 0, 0, 0}},
                       {5, Fee::Gold, -1, 1, {0, 0, 1, 0}},
                       {7, Fee::Ticket, ownTicket, 0, {0, 0, 0, 1}},
                       {5001, Fee::Ruby, 150, 1, {0, 150, 0, 0}},
                       {10001, Fee::Ruby, 300, 0, {0, 300, 0, 0}},
                       {10002, Fee::Gold, 90, 0, {90, 0, 0, 0}},
                       {10003, Fee::Ticket, ownTicket, 0, {0, 0, 0, 1}}}) {
        SCOPED_TRACE(given.id);
        // This is the table's own row, so the old type and value are kept and put back at the end
        // of the case.
        CSVData::TravelerData& invited = row(given.id);
        const auto type = std::exchange(invited.invite_fee_type, given.type);
        const int value = std::exchange(invited.invite_fee_value, given.value);
        // The extra 100 covers the fixed prices of 70 and 90 too, whatever the usual fee is.
        money.AddGold(travelers.InviteFee() + 100, true);
        if (given.anyTickets) items.AddItem(anyTicket, given.anyTickets, false);
        // The fee is read before inviting, since the new guest may raise it.
        const BigInteger gold = money.GetTotalGold(), fee = travelers.InviteFee();
        const int rubies = money.GetTotalRuby(), any = items.GetItemCount(anyTicket),
                  own = items.GetItemCount(ownTicket);
        // The second tap finds the guest already there and must cost nothing.
        for (int tap = 0; tap < 2; tap++)
            given.id > 10000 ? travelers.InviteVipTravler(invited, true, false)
                             : travelers.InviteFixedTraveler(given.id);
        EXPECT_TRUE(travelers.GetActor(given.id));
        EXPECT_EQ(gold - money.GetTotalGold(), given.taken[0] == standardFee ? fee : BigInteger(given.taken[0]));
        EXPECT_EQ(rubies - money.GetTotalRuby(), given.taken[1]);
        EXPECT_EQ(any - items.GetItemCount(anyTicket), given.taken[2]);
        EXPECT_EQ(own - items.GetItemCount(ownTicket), given.taken[3]);
        invited.invite_fee_type = type;
        invited.invite_fee_value = value;
    }
}

TEST_F(InvitationsTest, NobodyComesWithoutMoneyRoomOrItsConditionButARewardDoes) {
    start();
    // Nothing has been added to the player's money or tickets yet, so each of the three
    // invitations has to fail.
    travelers.InviteRandomTravler();
    travelers.InviteVipTravler(row(10001), true, false);
    travelers.InviteVipTravler(row(10003), true, false);
    EXPECT_EQ(travelers.TotalTravelerCount(), 0);

    // From here on money is no obstacle, and a refusal must come from the area or the lack of
    // room.
    money.AddGold(1'000'000, true);
    money.AddFreeRuby(500, true);
    travelers.InviteFixedTraveler(10); // comes with the sixth area
    areas._lastOpenId = 1;
    travelers.UpdateTravelerData();
    travelers.InviteRandomTravler();
    EXPECT_EQ(travelers.TotalTravelerCount(), 0);
    EXPECT_EQ(money.GetTotalGold(), 1'000'000);

    money.UseGold(1'000'000, true);
    // Rewards need neither gold nor room nor a ticket. The second grant of 2 adds nobody, so three
    // grants make two guests.
    for (int id : {2, 10003, 2}) grant({DefsValue::E_RewardType::InviteTraveler, 1, {}, id}, {});
    EXPECT_EQ(travelers.TotalTravelerCount(), 2);
}

TEST_F(InvitationsTest, ThoseWhoComeTogetherAreIntroducedOneAfterAnother) {
    start();
    // Both come before a single frame has run, so their introductions have to wait in line. Each
    // one begins only after the screen of the one before is closed, and the lobby stays hidden
    // until the last is over.
    travelers.InviteNormalTravelerFree(2);
    travelers.InviteNormalTravelerFree(3);
    UIManager& screens = UIManager::Instance();
    for (int id : {2, 3}) {
        wait(1);
        ASSERT_TRUE(screens.IsOpen(E_UIType::CommonResultUI));
        EXPECT_EQ(CameraManager::Instance()->targetViewController->targetActor, travelers.GetActor(id));
        EXPECT_EQ(screens.lobby.Wanted().parts, 0);
        screens.Close(E_UIType::CommonResultUI);
    }
    wait(1);
    EXPECT_TRUE(!travelers.IsWelcoming() && screens.lobby.Wanted().parts != 0);
}

TEST_F(InvitationsTest, TheTablesLetEverybodyCome) {
    CSVDataManager& tables = CSVDataManager::Instance();
    // With all areas open, the limit for ordinary guests is at its highest.
    areas._lastOpenId = int(tables.TravelAreaDataDic().size());
    start();
    // The one more is traveler 1, who is there from the start and isn't counted as a guest.
    EXPECT_GE(travelers.NormalTravelerInviteMaxCount() + 1,
              int(tables.TravelerData().size()) - tables.VipTravelerDataCount());
    for (auto traveler : tables.TravelerData()) {
        SCOPED_TRACE(traveler->id);
        EXPECT_GE(traveler->like_tag.size(), 2u);
        EXPECT_GE(traveler->wanted_material_id.size(), 2u);
        EXPECT_NE(traveler->invite_fee_value, 0) << "would show no price, and cost the usual one";
    }
}
