/*
 * Checks random draws, first the plain drawing functions and then the table lookups that choose a
 * rate column and narrow the rows before they draw. The shares helper turns many draws into a map
 * from result to percentage, which is compared with the weights. A result that can't be drawn has
 * no entry in that map, so a stray row makes the comparison fail too.
 */
#include "game/data/Draw.h"

#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/RandomBoxPoolData.h"
#include "tests/game/data/DataTest.h"

using namespace CSVData;
using Shares = std::map<int, int>;

namespace {
class DrawTest : public DataTest {
protected:
    // gtest builds the fixture anew for each test, so the dice start from the same seed whichever
    // tests ran before.
    DrawTest() { dice().reseed(1); }

    struct Weighted {
        int id;
        float weight;
    };
};
} // namespace

TEST_F(DrawTest, EachRowIsDrawnAsOftenAsItsWeightSays) {
    // The weights add up to 100, so they can be read as percentages: b has 30 of 100. The row
    // without weight lies between the others, where a draw that lands on a border could pick it by
    // mistake.
    Weighted a{1, 10}, none{2, 0}, b{3, 30}, c{4, 60};
    std::vector<Weighted*> rows{&a, &none, &b, &c}, nothing, weightless{&none};
    const Shares expected{{1, 10}, {3, 30}, {4, 60}};
    EXPECT_EQ(shares([&] { return drawByWeight(rows, &Weighted::weight)->id; }), expected);
    EXPECT_EQ(shares([&] { return drawByShare(rows, &Weighted::weight)->id; }), expected);
    // Weights play no part here, so even the row of weight 0 gets its quarter.
    EXPECT_EQ(shares([&] { return drawEvenly(rows)->id; }), (Shares{{1, 25}, {2, 25}, {3, 25}, {4, 25}}));

    EXPECT_EQ(drawByWeight(nothing, &Weighted::weight), nullptr);
    // A total weight of 0 gives null, just as an empty list does.
    EXPECT_EQ(drawByWeight(weightless, &Weighted::weight), nullptr);
    EXPECT_EQ(drawByShare(nothing, &Weighted::weight), nullptr);
    EXPECT_EQ(drawEvenly(nothing), nullptr);
}

TEST_F(DrawTest, TwoRowsOfTheSameWeightHaveTheSameChance) {
    GivenRows<RandomBoxPoolData> pool("id,pool_id,select_rate\n1,1,1\n2,1,1\n3,2,5\n4,3,0\n");
    EXPECT_EQ(shares([&] { return data.GetRandomBoxPoolReward(1)->id; }), (Shares{{1, 50}, {2, 50}}));
    // A row stays in the pool after it is drawn, so three draws from a pool of one row give it
    // three times.
    EXPECT_EQ(ids(data.GetRandomBoxPoolRewards(2, 3)), "3 3 3");
    EXPECT_EQ(data.GetRandomBoxPoolReward(9), nullptr);
    EXPECT_TRUE(data.GetRandomBoxPoolRewards(9, 3).empty());
}

TEST_F(DrawTest, AccessoriesRecipesAndDecorationsGoByTheirOwnWeights) {
    GivenRows<AccessoryData> accessories(
        "id,grade,boxdrop_rate,showing\n20001,1,2,1\n20002,1,0,1\n20003,2,3,1\n20004,1,9,0\n");
    // 20001 has 2 of 5 and 20003 has 3 of 5. The hidden 20004 would outweigh both if its 9
    // counted.
    EXPECT_EQ(shares([&] { return data.GetRandomAccessoryId(); }), (Shares{{20001, 40}, {20003, 60}}));
    // With a grade given, the draw is even among the shown rows of that grade, so 20002 takes part
    // despite its rate of 0.
    EXPECT_EQ(shares([&] { return data.GetRandomAccessoryId(1); }), (Shares{{20001, 50}, {20002, 50}}));
    // The result is an id and not a row, so 0 says that nothing was found.
    EXPECT_EQ(data.GetRandomAccessoryId(5), 0);

    GivenRows<DecoRecipeData> recipes("id,skilldrop_rate,onlinedrop_rate,offlinedrop_rate,showing\n"
                                      "40001,5,1,1,1\n40002,0,1,3,1\n40003,15,0,0,1\n40004,50,50,50,0\n");
    // Uses skilldrop_rate, where 5 and 15 of 20 make 25 and 75 percent. The hidden 40004 has high
    // rates in all three columns and must not show up in any of these draws.
    EXPECT_EQ(shares([&] { return data.GetRandomDecoRecipeData(); }), (Shares{{40001, 25}, {40003, 75}}));
    EXPECT_EQ(shares([&] { return data.GetRandomRecipeData(true)->id; }), (Shares{{40001, 50}, {40002, 50}}));
    // False chooses offlinedrop_rate: 1 and 3 of 4.
    EXPECT_EQ(shares([&] {
                  return data.GetRecipeIdInList(false, {40001, 40002});
              }),
              (Shares{{40001, 25}, {40002, 75}}));

    GivenRows<DecoObjectData> objects("id,parts,grade,gacha_pool_rate,showing\n"
                                      "1,Type01,1,10,1\n2,Type01,1,30,1\n3,Type01,2,50,1\n4,Type02,1,50,1\n");
    // Type and grade must both match, which leaves 10 and 30 of 40. Decoration 3 fails on its
    // grade and 4 on its type.
    EXPECT_EQ(shares([&] { return data.GetRandomDecoObjectData(DecoObjectType::Type01, 1)->id; }),
              (Shares{{1, 25}, {2, 75}}));
    EXPECT_EQ(data.GetRandomDecoObjectData(DecoObjectType::Type05, 1), nullptr);
}

TEST_F(DrawTest, FindsDifferWithThePlayerThereAndAway) {
    GivenRows<MaterialData> materials(
        "id,drop_rate_by_online,drop_rate_by_offline\n10001,10,90\n10002,30,0\n10003,60,10\n");
    EXPECT_EQ(shares([&] { return data.GetRandomMaterialData(true)->id; }),
              (Shares{{10001, 10}, {10002, 30}, {10003, 60}}));
    EXPECT_EQ(shares([&] { return data.GetRandomMaterialData(false)->id; }), (Shares{{10001, 90}, {10003, 10}}));
    // The weights of the listed rows are measured against their own sum, 10 and 30 of 40, and not
    // against the 100 of the whole table.
    EXPECT_EQ(shares([&] {
                  return data.GetMaterialIdInList(true, {10001, 10002});
              }),
              (Shares{{10001, 25}, {10002, 75}}));
}
