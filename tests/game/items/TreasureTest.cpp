/*
 * Checks how materials are found, both for time spent away and while playing. The fixture rewrites
 * the shared game constants and reduces the materials to one certain acorn, so chance drops out
 * and counts follow from elapsed time alone. Tests then move the time of the last offline find or
 * change a rate and ask InventoryController what was found. The constants are global, so they are
 * put back at the end.
 */
#include "game/actors/behaviors/TreasureFindEventBehavior.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/MaterialData.h"
#include "game/items/TreasureElement.h"
#include "tests/game/TestTemplate.h"
#include "tests/game/items/ItemsTest.h"

namespace {

/// All that can be found is one acorn at a time.
class TreasureTest : public ItemsTest {
protected:
    TreasureTest() {
        // No roll falls below -1, so neither the draw that finds nothing nor the one that doubles
        // can happen until a test raises its rate.
        rules.material_drop_rate_by_offline = rules.material_drop_2x_rate = -1;
        rules.material_drop_term_by_offline = 600;
        player->ClearTutorial(11);
        inventory().Init();
    }
    ~TreasureTest() override { rules = _rules; }

    int foundAfter(double seconds) {
        // Moves the start of the absence instead of the clock; negative seconds put it in the
        // future.
        player->User.offlineTreasureTime = now() - seconds;
        return inventory().RollOfflineTreasure() ? inventory().OffMaterialElements().at(0).Count() : 0;
    }

    // Refers to the very constants the game reads, with const cast away, so a change here takes
    // effect at once.
    CSVData::ConstantData& rules = const_cast<CSVData::ConstantData&>(CSVDataManager::Instance().constantData());

private:
    // Must be declared after rules, which it copies. Members are set up before the constructor's
    // body runs, so this holds the values from before the test's changes.
    CSVData::ConstantData _rules = rules;
    GivenRows<CSVData::MaterialData> _acorn{"id,local_name,icon_path,icon_name,drop_rate_by_offline,drop_rate_by_"
                                            "online,drop_count_min,drop_count_max,inventory_show\n"
                                            "10001,materialdata_local_name_1,item,acorn,1,1,1,1,1\n"};
};

} // namespace

TEST_F(TreasureTest, EachWholeTermAwayIsOneDrawUpToTheLongestAbsence) {
    int most = int(CSVDataManager::Instance().GetOffLineRewardMaxTime() / 600);
    // Only whole terms of 600 seconds count: 599 gives none, 3.9 terms give 3, and a very long
    // absence stops at the maximum. A start in the future gives none.
    for (auto [seconds, found] : {std::pair{-900., 0}, {599., 0}, {3.9 * 600, 3}, {1e7, most}})
        EXPECT_EQ(foundAfter(seconds), found) << seconds;

    rules.material_drop_2x_rate = 1;
    // 1300 seconds hold 2 whole terms, and each find is doubled, which makes 4.
    EXPECT_EQ(foundAfter(1300), 4);
    rules.material_drop_rate_by_offline = 1;
    EXPECT_EQ(foundAfter(1e7), 0) << "that rate is the one of finding nothing";
}

TEST_F(TreasureTest, TheWindowGrantsAndLogsTheFindsOnce) {
    player->User.offlineTreasureTime = now() - 7200;
    ASSERT_TRUE(inventory().GetTreasureInOffline());
    restart();
    EXPECT_FALSE(inventory().GetTreasureInOffline());
    // 7200 seconds are 12 terms of 600, with one acorn each.
    EXPECT_EQ(inventory().GetItemCount(10001), 12);
    EXPECT_TRUE(player->IsInventoryNewMark(0, 10001));
    std::vector<Json> log = itemLog();
    ASSERT_EQ(log.size(), 1);
    std::string seconds = Json::parse(log[0]["use_items"].text())["dataList"].items().at(0)["priceCountStr"].text();
    // The log holds the seconds away. Comparing three digits accepts 7200 to 7209.
    EXPECT_EQ(seconds.substr(0, 3), "720") << "and those that the test itself takes";
}

TEST_F(TreasureTest, AFindInTheWorldBeginsTheTermAnewAndAMissDoesNot) {
    player->SaveBaseCampData(1, 1);
    BaseCampController::Instance()->Init();
    rules.material_drop_term_by_online = 0.5f;
    rules.material_drop_rate_by_online = 1;
    EXPECT_FALSE(inventory().CanFindTreasure());
    wait(40);
    // Online the rate is that of finding something, the reverse of the offline rate: -1 always
    // misses and 1 always finds.
    rules.material_drop_rate_by_online = -1;
    EXPECT_FALSE(inventory().GetTreasureMaterialInOnline(TreasureDrops::ANY));
    rules.material_drop_rate_by_online = 1;
    // Succeeds without another wait, so the miss before it did not restart the term. The recipe
    // asked for next fails because this find did.
    EXPECT_TRUE(inventory().GetTreasureMaterialInOnline(TreasureDrops::ANY));
    EXPECT_FALSE(inventory().GetTreasureRecipeInOnline(TreasureDrops::ANY));
    EXPECT_EQ(inventory().GetItemCount(10001), 0) << "until its box is opened";
}

TEST_F(TreasureTest, ASpotShowsOneBoxAtATimeButForThoseThatAreForced) {
    player->SaveBaseCampData(1, 1);
    BaseCampController::Instance()->Init();
    rules.material_drop_term_by_online = 0;
    rules.material_drop_rate_by_online = 1;
    auto& spot =
        testTemplate("digging-place", "<object><TreasureFindEventBehavior materialdList='10001' treasureLifeTime='.3'/>"
                                      "<object name='treasurePosTr'/></object>")
            ->make<TreasureFindEventBehavior>(&inventory().object());
    auto boxes = [&] { return spot.object().findAll<TreasureElement>().size(); };
    spot.ForceMakeMaterialTreasureBox(10001, 2);
    for (int i = 0; i < 2; i++) {
        spot.MakeTreasureBoxWithOutActor();
        spot.MakeTreasureBoxWithOutActor();
        // The forced box and one other: the second call in a row adds nothing. After the wait the
        // ordinary box has outlived its 0.3 and the forced one remains, so the next round starts
        // from one box again.
        EXPECT_EQ(boxes(), 2u);
        wait(40);
        EXPECT_EQ(boxes(), 1u);
    }
}
