/*
 * Checks what the decoration tables answer about grades, looks, places and rewards. The fixture's
 * three tables form a chain: a recipe names a making row, and that row names the decoration it
 * results in. As members they stand in for the game's rows before a test body begins and until its
 * fixture is destroyed.
 */
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoObjectNavData.h"
#include "game/data/tables/DecoPlaceData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "tests/game/data/DataTest.h"

using namespace CSVData;

namespace {
class DecoTablesTest : public DataTest {
protected:
    GivenRows<DecoObjectData> objects{
        "id,parts,grade,gacha_pool_rate,icon_name,showing\n"
        "1,Type01,4,5,lamp,1\n2,Type00,5,5,fox,1\n3,Type01,5,0,boat,1\n4,Type00,4,5,owl,1\n"};
    GivenRows<DecoMakingData> making{"id,result_deco_id,showing\n1,1,1\n2,2,1\n3,3,1\n"};
    GivenRows<DecoRecipeData> recipes{"id,linked_making_id,boxdrop_rate,showing\n"
                                      "40001,1,1,1\n40002,2,1,1\n40003,3,1,1\n40004,1,0,1\n40005,9,1,1\n"};
};
} // namespace

TEST_F(DecoTablesTest, TheRarestFiguresAreInNoBox) {
    EXPECT_EQ(ids(data.GetDecoObjectDatasInGachaByGrade(4)), "1 4");
    // Decoration 2 has a pool rate of 5 yet is left out, though decoration 4 of the same Type00 is
    // in at grade 4. Decoration 3 is out through its rate of 0.
    EXPECT_EQ(ids(data.GetDecoObjectDatasInGachaByGrade(5)), "");
    EXPECT_EQ(ids(data.GetDecoRecipeDataList(4)), "40001");
    // 40002 is missing because it makes decoration 2. 40003 stays although its decoration has a
    // pool rate of 0, since its own boxdrop_rate counts here.
    EXPECT_EQ(ids(data.GetDecoRecipeDataList(5)), "40003");
    EXPECT_EQ(ids(data.GetDecoRecipeDataList(1)), "");
}

TEST_F(DecoTablesTest, ARecipeLooksLikeWhatItMakes) {
    EXPECT_EQ(data.GetItemData(40001)->GetIconName(), "lamp");
    EXPECT_EQ(data.GetDecoRecipeData(40001)->GetDecoGrade(), 4);
    // Making row 9 doesn't exist, so the chain breaks, but the recipe itself is still found.
    auto broken = data.GetDecoRecipeData(40005);
    EXPECT_EQ(broken->GetIconName(), "");
    EXPECT_FALSE(broken->GetIcon());
    EXPECT_EQ(broken->GetDecoGrade(), 0);
}

TEST_F(DecoTablesTest, DecorationsElsewhereBelongToTheIsland) {
    GivenRows<DecoObjectNavData> places("id,condition_area_id,nav_id\n1,3,12\n");
    EXPECT_EQ(data.GetDecoObjectNav(3), 12);
    // Area 4 has no row, and 99 is the answer for that.
    EXPECT_EQ(data.GetDecoObjectNav(4), 99);
}

TEST_F(DecoTablesTest, APlaceListsTheRewardsThatItHas) {
    GivenRows<DecoPlaceData> places(
        "id,reward_type_1,reward_amount_1,reward_type_3,reward_amount_3,reward_id_3\n1,Ruby,5,Item,2,10001\n");
    auto rewards = data.GetDecoPlaceData(1)->ListRewardInfo();
    // Reward 2 has no columns, so reward 3 moves up to index 1. The assertion ends the test before
    // a shorter list is indexed.
    ASSERT_EQ(rewards.size(), 2);
    EXPECT_EQ(rewards[0].RewardCount, 5);
    EXPECT_EQ(rewards[1].RewardId, 10001);
}
