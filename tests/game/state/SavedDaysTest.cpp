/*
 * Covers the parts of the save that change from day to day: attendance, requests, healing points,
 * mini games and dream pictures. Each test sets up small tables with GivenRows, calls the player's
 * methods and looks at the records they leave. Ids that the tables or the save do not have, such
 * as 99, are mixed in to show that they change nothing. Time passes only by skipping the clocks,
 * so no test has to wait.
 */
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/AttendanceNormalRewardData.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DreamPictureConstantData.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/data/tables/DreamPictureSlotData.h"
#include "game/data/tables/HealingPointAchievementRewardData.h"
#include "game/data/tables/MiniGamePassRewardData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/SkillController.h"
#include "tests/game/state/StateTest.h"

using namespace CSVData;

namespace {
/// What brings players back each day.
class SavedDaysTest : public StateTest {};
} // namespace

// Day 1 gives the item itself. Day 2 draws an accessory of grade 2, and since 20003 has a drop
// rate of 0, it can only be 20002. Day 99 is not in the table and gives 0. The last day would be
// rubies, but it is replaced by 38005, the ticket of traveler 7, whom the constant names.
TEST_F(SavedDaysTest, ACycleOfAttendanceEndsWithATravelersTicket) {
    GivenRows<AttendanceNormalRewardData> rows("id,showing,reward_type,reward_id,reward_amount\n"
                                               "1,1,Item,10001,5\n2,1,RandomAccessory,2,1\n3,1,Ruby,0,9\n");
    GivenRows<AccessoryData> accessories("id,showing,grade,boxdrop_rate\n20001,1,1,1\n20002,1,2,1\n20003,1,2,0\n");
    GivenRows<ConstantData> constants("field,value\nplaytime_eventreward_traveler_id,7\n");
    GivenRows<TravelerData> travelers("id,showing,invite_fee_value\n7,1,38005\n");
    player.ResetAttendanceNormalRewardList({1, 2, 99, 3}, true);
    std::string ids;
    for (auto& day : player.Attendance.normalRewardList) ids += std::to_string(day.reward_id) + " ";
    EXPECT_EQ(ids, "10001 20002 0 38005 ");
    player.ResetAttendanceNormalRewardList({}, true);
    EXPECT_TRUE(player.Attendance.normalRewardList.empty());
}

// Setting a slot again replaces the whole record: the reward counts as not yet taken, and traveler
// 6 takes the place of 4 and 5 instead of joining them.
TEST_F(SavedDaysTest, ARequestIsFilledAnew) {
    player.SetDailyRequestQuestData({.slot_id = 1, .get_reward = true, .travelerProceedingList = {4, 5}});
    player.SetDailyRequestQuestData({.slot_id = 1, .travelerProceedingList = {6}});
    EXPECT_FALSE(player.GetDailyRequestQuestData(1)->get_reward);
    EXPECT_EQ(player.GetDailyRequestQuestData(1)->travelerProceedingList, std::vector{6});
    for (int nobody : {-1, 99}) EXPECT_EQ(player.GetDailyRequestNormalTravelerId(nobody), -1);
}

TEST_F(SavedDaysTest, PlantsFollowTheTableAndRewardsThePoints) {
    GivenRows<DecoObjectData> objects("id,showing,func_type\n1,1,Healing_Product\n2,1,Deco\n");
    GivenRows<HealingPointAchievementRewardData> rewards("id,step,need_point\n1,1,10\n2,2,50\n");
    // Object 9 is not in the table, so SetHealingPointData() has to drop it and add object 1, the
    // only one that is a Healing_Product.
    player.HealingPoint.objectList = {{.objectId = 9}};
    player.SetHealingPointData();
    EXPECT_EQ(player.HealingPoint.objectList.size(), 1u);
    for (int i = 0; i < 2; i++) player.UpdateHealingPointData(1, HealingPointState::Complete);
    // Must not count: the total stays at the two completions of object 1.
    player.UpdateHealingPointData(9, HealingPointState::Complete);
    EXPECT_EQ(player.HealingPoint.productionTotalCount, 2);

    // Exactly the 10 points that step 1 needs, so reaching the number is enough. Step 2 needs 50,
    // and step 3 is past the end of the table.
    player.HealingPoint.cumulativeHealingPoint = 10;
    EXPECT_TRUE(player.IsCumulativeRewardCurrentStep());
    player.UpdateCumulativeReward(2);
    EXPECT_FALSE(player.IsCumulativeRewardCurrentStep());
    player.UpdateCumulativeReward(3);
    EXPECT_TRUE(player.IsCumulativeRewardEnd());
}

TEST_F(SavedDaysTest, MiniGamesCountPlaysAndClaims) {
    GivenRows<MiniGamePassRewardData> rows("id,slot_idx\n10,1\n11,2\n");
    EXPECT_EQ(player.PlayMiniGame(1), 0) << "nobody knows it yet";
    // Gives the game an entry with a limit. The call above found none, returned 0 and was not
    // counted, so playCount is 1 after the next one.
    player.GetMiniGameData(1).playLimit = 2;
    EXPECT_EQ(player.PlayMiniGame(1), 1);
    EXPECT_EQ(player.MiniGame.playCount, 1);
    // Claims go by slot_idx and not by the id of the row: slot 2 is the row with id 11.
    player.GetMiniGameReward(2);
    EXPECT_TRUE(player.IsGotMiniGameReward(2));
    EXPECT_FALSE(player.IsGotMiniGameReward(1));
    EXPECT_FALSE(player.IsGotMiniGameReward(99));
    EXPECT_TRUE(player.IsGotMiniGameReward(2)) << "it was asked for what is not there";
}

// A dream that is under way already claims a piece. With 8 of 10 pieces open, two dreams are
// enough for the rest, and no third may start.
TEST_F(SavedDaysTest, NoDreamIsInVain) {
    world.add<SkillController>();
    GivenRows<DreamPictureSlotData> slots("id,slot_idx\n1,1\n2,2\n");
    GivenRows<DreamPictureData> pictures("id,showing\n1,1\n");
    GivenRows<DreamPictureConstantData> constants(
        "field,value\nneed_find_dream_picture_time,600\nreduce_find_time_by_ad,599\nad_oneday_limit,3\n");
    player.CheckDreamPicture();
    EXPECT_EQ(player.GetRemainDreamPicturePieceList(1).size(), 10u);
    for (int piece = 1; piece <= 8; piece++) player.OpenDreamPicturePiece(1, piece);
    // Opening a piece a second time must not raise the count above 8.
    player.OpenDreamPicturePiece(1, 8);
    EXPECT_EQ(player.GetOpenedDreadmPicturePieceCount(), 8);

    EXPECT_TRUE(player.CanFindDreamPicture());
    for (int slot : {1, 2, 99}) player.StartDreamPictureFind(slot);
    EXPECT_FALSE(player.CanFindDreamPicture()) << "two pieces, two dreams";
    EXPECT_FALSE(player.IsAnyDreamPictureCanGet());
    // One ad takes 599 of the 600 seconds, so after the skip of two the dream in slot 1 is over,
    // while the one in slot 2 has most of its time left. That is why nothing can be had once slot
    // 1 has ended.
    player.ReduceDreamPictureTime(1);
    EXPECT_EQ(player.GetLocalDreamPictureSlotData(1)->remainAdCount, 2);
    clocks().skip(2);
    EXPECT_TRUE(player.IsAnyDreamPictureCanGet());
    player.EndDreamPictureFind(1);
    EXPECT_FALSE(player.IsAnyDreamPictureCanGet());
}
