/*
 * Checks the travelers a player has: their slots and letters, the favourites and those who are
 * only lent. The first test creates a traveler from one table and then swaps the table, as a new
 * version of the game would, to see what is kept and what is added. The others call the player's
 * methods twice with the same id, to show that nothing is stored double.
 */
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "tests/game/state/StateTest.h"

using namespace CSVData;

namespace {

class SavedTravelersTest : public StateTest {
protected:
    /// "Head+ Neck-" for an open and a closed slot.
    std::string slotsOf(int id) {
        // Slots are listed in the order in which they are stored, so the expected texts check that
        // order too.
        std::string all;
        for (auto& slot : player.GetLocalTravelerData(id)->accParts)
            all += (all.empty() ? "" : " ") + enumName(slot.type) + (slot.open ? '+' : '-');
        return all;
    }
};

} // namespace

TEST_F(SavedTravelersTest, HaveWhatTheTableSaysForTheirHappiness) {
    const std::string columns = "id,showing,happy_level_max,head_unlock_level,neck_unlock_level,back_unlock_level,"
                                "eye_unlock_level,custom_unlock_level,neck_basic_equip_id\n";
    {
        // A level of -1 means that there is no such slot, 0 that it is open from the start. Neck
        // needs level 3 and Custom1 level 5, so both are there but closed. The neck already has
        // its basic equipment, and there is one letter for each of the 3 levels.
        GivenRows<TravelerData> rows(columns + "7,1,3,0,3,-1,-1,5,20007\n");
        auto& traveler = player.SaveLocalTravelerData(7, *CSVDataManager::Instance().GetTravelerData(7));
        EXPECT_EQ(slotsOf(7), "Head+ Neck- Custom1-");
        EXPECT_EQ(traveler.letters, std::vector<int>(3));
        EXPECT_EQ(traveler.GetAccId(AttachPivotType::Neck), 20007);
        traveler.hlv = 3;
        traveler.letters = {1, 1, 0};
        // Saving a traveler who is already there gives back the same record and does not add a
        // second one.
        EXPECT_EQ(&player.SaveLocalTravelerData(7, *CSVDataManager::Instance().GetTravelerData(7)), &traveler);
    }
    // The head slot is gone, a slot for the back is new and comes last. At level 3 both Neck,
    // which needs 3, and Back, which needs 2, are open. The letters grow to 4 and keep the values
    // they had.
    GivenRows<TravelerData> rows(columns + "7,1,4,-1,3,2,-1,5,0\n");
    player.Traveler.Travelers.push_back({.id = 8}); // whom this version does not know
    player.CheckTravelerLocalData();
    EXPECT_EQ(slotsOf(7), "Neck+ Custom1- Back+");
    EXPECT_EQ(player.GetLocalTravelerData(7)->letters, (std::vector<int>{1, 1, 0, 0}));
    EXPECT_TRUE(player.IsHaveTraveler(8));
}

TEST_F(SavedTravelersTest, OnlySomeCanBeFavourites) {
    GivenRows<ConstantData> constants("field,value\nfavorite_traveler_max_count,2\n");
    EXPECT_TRUE(player.AddFavoriteTraveler(1));
    // A favourite may be added again without taking a second place. If it took one, traveler 2
    // would be refused below.
    EXPECT_TRUE(player.AddFavoriteTraveler(1));
    EXPECT_TRUE(player.AddFavoriteTraveler(2));
    EXPECT_FALSE(player.AddFavoriteTraveler(3));
    player.RemoveFavoriteTraveler(1);
    EXPECT_EQ(player.Traveler.FavoritTravelerIdList, std::vector<int>{2});
}

TEST_F(SavedTravelersTest, NobodyIsTakenBackWhileTheServerIsOutOfReach) {
    GivenRows<TravelerData> rows("id,showing\n7,1\n");
    player.Traveler.Travelers = {{.id = 7, .hlv = 5}};
    player.AddTempTravelerInfo(7, 100);
    // Lent a second time on the same terms, yet the single removal below must be enough to end it.
    player.AddTempTravelerInfo(7, 100);
    // The check must not take the traveler away, and his happiness level of 5 has to survive it.
    player.CheckTempTravelerInfo();
    EXPECT_EQ(player.GetLocalTravelerData(7)->hlv, 5);
    EXPECT_TRUE(player.IsTempInvitedTraveler(7, 100));
    player.RemoveTempTravelerInfo(7, 100);
    EXPECT_FALSE(player.IsTempInvitedTraveler(7, 100));
}
