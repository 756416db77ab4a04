/*
 * Checks the formulas for fees and gold against small numbers that can be worked out by hand.
 * FormulasTest replaces the constants with simple ones before each test, so the results do not
 * depend on the game's own tuning.
 */
#include "game/economy/Formulas.h"

#include "game/data/tables/ConstantData.h"
#include "game/data/tables/HeartObjectData.h"
#include "game/data/tables/TravelAreaData.h"
#include "tests/game/data/DataTest.h"

using namespace CSVData;

namespace {
class FormulasTest : public DataTest {
protected:
    GivenRows<ConstantData> constants{"field,value\n"
                                      "basic_area_product_gold,10\n"
                                      "basic_area_product_gold_term,5\n"
                                      "area_product_scale_by_level,2\n"
                                      "area_fee_scale_by_level,3\n"
                                      "product_bonus_scale_by_tourist_count,1.5\n"
                                      "product_bonus_scale_by_envirionment_level,2\n"
                                      "product_bonus_scale_by_talent_level,1\n"
                                      "happiness_bonus_scale_by_happiness_level,1\n"};
};
} // namespace

TEST_F(FormulasTest, OfMostBonusesOnlyWholeTimesCount) {
    TravelAreaData area{.id = 3, .unlock_level = 5, .traveler_count = 2, .environment_level = 1, .need_duration = 10};
    area.product_gold_term = 10;
    EXPECT_EQ(Formulas::areaOpenFee(area), 640 * 2 * 8);
    EXPECT_EQ(Formulas::areaGold(area, 1, {}), 320);
    EXPECT_EQ(Formulas::areaGold(area, 3, {}), 1280);
    // Level 3 gives 1280. Visitors 1.9 count as 1 and happiness 2.5 as 2, but the talent's 1.05
    // counts in full: 1280 × 1 × 2 × 4 × 1.05 = 10752.
    EXPECT_EQ(Formulas::areaGold(area, 3, {.visitors = 1.9, .happiness = 2.5, .camp = 4, .talent = 1.05}), 10752);
}

TEST_F(FormulasTest, LevelsHaveAPriceHoweverHighTheyAre) {
    TravelAreaData area{.id = 1, .unlock_level = 1};
    EXPECT_EQ(Formulas::areaLevelFee(area, 1), 30);
    // Level 2 costs 30 × 3 = 90, and the factor 0.9 makes it 81.
    EXPECT_EQ(Formulas::areaLevelFee(area, 2, 0.9), 81);
    // 3 ^ 700 has more than 300 digits and is beyond a double, so the fee has to be calculated in
    // BigInteger throughout.
    EXPECT_EQ(Formulas::areaLevelFee(area, 701), BigInteger(30) * BigInteger(3).power(700));
}

TEST_F(FormulasTest, HeartObjectsCostFromTheirOwnAreaTowardTheNext) {
    // With these constants at 1, levels and bonuses change nothing and the fees follow from the
    // areas alone.
    GivenRows<ConstantData> noGrowth("field,value\n"
                                     "basic_area_product_gold,1\n"
                                     "basic_area_product_gold_term,1\n"
                                     "area_product_scale_by_level,1\n"
                                     "product_bonus_scale_by_tourist_count,1\n"
                                     "product_bonus_scale_by_envirionment_level,1\n"
                                     "product_bonus_scale_by_talent_level,1\n"
                                     "happiness_bonus_scale_by_happiness_level,1\n"
                                     "open_fee_revise_value,1\n");
    GivenRows<TravelAreaData> areas("id,need_duration,showing\n2,1000000,1\n3,2500000,1\n"); // 1 and 5 million
    GivenRows<HeartObjectData> objects("id,idx_num,area_id,open_fee_scale\n1,1,2,1\n2,2,2,1\n3,3,2,1\n4,4,2,1\n");
    std::string fees;
    for (const auto* object : data.HeartObjectData()) fees += Formulas::heartObjectFee(*object).toText() + " ";
    EXPECT_EQ(fees, "1000000 1001953 1177978 1999999 ");
    // The factor applies only to the part above the area's own fee: 1000000 + 0.8 × 999999, cut to
    // 1799999. Applied to the whole fee it would give 1599999.
    EXPECT_EQ(Formulas::heartObjectFee(*data.GetHeartObjectData(4), 0.8), 1799999);
}
