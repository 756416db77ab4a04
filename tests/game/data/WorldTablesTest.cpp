/*
 * Checks lookups about landmarks, hearts, talents and travelers, where a step, level or grade
 * decides which rows belong to the answer. Most cases place a row just past the limit, or a hidden
 * one, beside those that should be found. The last test works out a fee from the steps in a table
 * and the number of invitations kept in travelers.
 */
#include "game/data/tables/BaseCampTalentData.h"
#include "game/data/tables/HeartProductData.h"
#include "game/data/tables/LandmarkData.h"
#include "game/data/tables/TravelerConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "tests/game/data/DataTest.h"

using namespace CSVData;
using DefsValue::E_BaseCampTalentType;

namespace {
class WorldTablesTest : public DataTest {};
} // namespace

TEST_F(WorldTablesTest, SomethingIsThereFromItsOwnStepOn) {
    GivenRows<LandmarkData> landmarks("id,unlock_condition_area_id,showing\n1,0,1\n2,3,1\n3,4,1\n");
    EXPECT_EQ(ids(data.GetLandmarkDataConditionArea(0)), "1");
    // The limit itself is included and earlier steps stay in: areas 0 and 3 count, area 4 doesn't
    // yet.
    EXPECT_EQ(ids(data.GetLandmarkDataConditionArea(3)), "1 2");
    GivenRows<HeartProductData> tiers("id,unlock_traveler_count\n1,0\n2,3\n3,6\n");
    // The same holds for the number of travelers: with 3 of them, the tiers from 0 and from 3 are
    // reached.
    EXPECT_EQ(ids(data.GetHeartProductDataList(3)), "1 2");
}

TEST_F(WorldTablesTest, TheLastLevelOfATalentIsItsHighest) {
    GivenRows<BaseCampTalentData> levels("id,talent_type,talent_level,showing\n"
                                         "1,IncreaseProductGold,1,1\n"
                                         "2,IncreaseProductHeart,1,1\n"
                                         "3,IncreaseProductGold,2,1\n"
                                         "4,IncreaseProductGold,3,0\n");
    // Level 3 is hidden, so 2 is the highest. Row 2 is a level of another talent and must not mix
    // in.
    EXPECT_EQ(data.GetBaseCampMaxLevel(E_BaseCampTalentType::IncreaseProductGold), 2);
    EXPECT_EQ(data.GetBaseCampTalentData(E_BaseCampTalentType::IncreaseProductGold, 2)->id, 3);
    // A talent without rows has 0 as its highest level.
    EXPECT_EQ(data.GetBaseCampMaxLevel(E_BaseCampTalentType::DiscountAreaUpgradeFee), 0);
    EXPECT_FALSE(data.IsExistTalentData(E_BaseCampTalentType::DiscountAreaUpgradeFee));
}

TEST_F(WorldTablesTest, TravelersStandInTheListOfTheirGrade) {
    GivenRows<TravelerData> rows("id,order,grade,invite_fee_type,invite_fee_value,like_tag,showing\n"
                                 "1,2,Normal,Gold,-1,3;5,1\n"
                                 "2,1,Normal,Gold,-1,,1\n"
                                 "10001,1,Vip,Ticket,30021,,1\n"
                                 "3,3,Normal,Gold,-1,,0\n");
    // Sorted by order and not by id or place in the file. Traveler 3 has the right grade but is
    // hidden.
    EXPECT_EQ(ids(data.GetTravelers(DefsValue::E_TravelerGrade::Normal)), "2 1");
    EXPECT_TRUE(data.GetTravelers(DefsValue::E_TravelerGrade::Epic).empty());
    EXPECT_EQ(data.GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, 30021)->id, 10001);
    EXPECT_EQ(data.GetTravelerData(1)->like_tag, (std::vector{3, 5}));
}

TEST_F(WorldTablesTest, EachInvitationCostsMoreThanTheOneBefore) {
    GivenRows<TravelerConstantData> steps("id,invite_count_step_min,invite_fee_scale\n1,1,1.1\n2,10,1.2\n");
    auto scale = [&](int travelersInvited) {
        // The count stands one above the number already invited, so it is 1 before the first
        // invitation.
        travelers._normalTravelerInviteCount = travelersInvited + 1;
        return data.GetInviteFeeScale();
    };
    // No step has been taken yet, so the scale is 1.
    EXPECT_EQ(scale(0), BigInteger(1));
    // The count goes from 1 to 10 in nine steps of 1.1, which makes about 2.36 and is 2 as a whole
    // number.
    EXPECT_EQ(scale(9), BigInteger(2)) << "1.1 to the power of 9";
    // From 10 on the factor is 1.2, and three more steps make 2.36 times 1.73, about 4.07. The
    // second factor continues from the first and doesn't replace it.
    EXPECT_EQ(scale(12), BigInteger(4)) << "and 1.2 to the power of 3";
}
