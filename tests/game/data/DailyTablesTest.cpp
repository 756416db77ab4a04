#include "game/data/tables/AttendanceNormalRewardData.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/data/tables/MiniGameConstantData.h"
#include "game/data/tables/MiniGamePassRewardData.h"
#include "game/minigames/CoinPass.h"
#include "tests/game/data/DataTest.h"

using namespace CSVData;

namespace {
class DailyTablesTest : public DataTest {};
} // namespace

TEST_F(DailyTablesTest, ACycleOfAttendanceDrawsFromTheFirstLine) {
    GivenRows<AttendanceNormalRewardData> rows("id,type,slot,showing\n1,1,1,1\n2,2,1,1\n3,1,1,1\n4,1,2,1\n5,1,3,0\n");
    EXPECT_EQ(ids(data.GetAttendanceNormalRewardDatas(1)), "1 3");
    EXPECT_EQ(data.GetAttendanceNormalRewardData(2)->id, 2);
    EXPECT_EQ(data.GetAttendanceNormalRewardEndSlotIdx(), 2);
}

TEST_F(DailyTablesTest, ThePassPaysRubiesOnlyWhileNoPuzzleTakesRainbowCoins) {
    GivenRows<MiniGameConstantData> constants("field,value\nminigame_rainbow_coin_to_ruby_rate,20\n");
    GivenRows<MiniGamePassRewardData> rows("id,slot_idx,reward_type,reward_amount\n1,0,RainbowCoin,5\n2,1,Item,5\n");
    auto coins = data.GetMiniGamePassRewardData(1), item = data.GetMiniGamePassRewardDataBySlotIdx(1);
    for (bool isOver : {true, false}) { // then another island comes to this device
        LocalUserInfo::Instance()->PersonalEvent.personalEventList = {{.canGetReward = isOver, .endGetReward = isOver}};
        const DefsValue::RewardInfo reward = CoinPass::rewardOf(*coins);
        EXPECT_EQ(reward.RewardType, isOver ? DefsValue::E_RewardType::Ruby : DefsValue::E_RewardType::RainbowCoin);
        EXPECT_EQ(reward.RewardCount, isOver ? 100 : 5);
        EXPECT_EQ(CoinPass::rewardOf(*item).RewardCount, 5);
    }
}

TEST_F(DailyTablesTest, ADreamNamesAllWhoAreInIt) {
    DreamPictureData dream;
    dream.local_catname1 = "traveler_local_name_1";
    EXPECT_EQ(dream.GetLocalCatName().text().find(", "), std::string::npos);
    dream.local_catname2 = "traveler_local_name_5";
    EXPECT_NE(dream.GetLocalCatName().text().find(", "), std::string::npos);
}
