/*
 * Checks what may be bought, for how long and at what price. The tests describe packages, products
 * and pools in small tables, then buy or set something through the player and ask again. Several
 * rules join tables: whether a package can be bought may depend on the tickets and travelers the
 * player has. Limited packages and sales also depend on the clock.
 */
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/data/tables/ShopRandomBoxPoolData.h"
#include "game/data/tables/TravelerData.h"
#include "tests/game/state/StateTest.h"

using namespace CSVData;

namespace {
class SavedShopTest : public StateTest {};
} // namespace

// A limit_count of 0 means no limit, so package 1 stays on sale. Package 2 may be bought once in
// each event, so buying it in event 10 leaves event 11 open. Package 3 is not in the table.
TEST_F(SavedShopTest, APackageIsSoldAsOftenAsTheTableSaysInEachEvent) {
    GivenRows<ShopData> rows("id,showing,limit_count\n1,1,0\n2,1,1\n");
    for (int id : {1, 2, 3}) player.BuyPackageItem(id, 10);
    EXPECT_TRUE(player.IsCanPackageBuy(1, 10));
    EXPECT_FALSE(player.IsCanPackageBuy(2, 10));
    EXPECT_TRUE(player.IsCanPackageBuy(2, 11)) << "in another event";
    EXPECT_FALSE(player.IsCanPackageBuy(3, 10)) << "is sold no longer";
    EXPECT_EQ(player.GetPackageBuyItemCount(2, 10), 1);
}

// The way from package to traveler goes through three tables: package 1 has product group 5, the
// group holds ticket 38005, and that ticket is what traveler 7 costs.
TEST_F(SavedShopTest, NobodyBuysATravelerTwice) {
    GivenRows<ShopData> rows("id,showing,product_item_type,product_group_id,etc_value\n1,1,Event_Package,5,100\n");
    GivenRows<ShopProductData> products("id,group_id,product_type,product_id\n1,5,TravelerTicket,38005\n");
    GivenRows<TravelerData> travelers("id,showing,invite_fee_type,invite_fee_value\n7,1,Ticket,38005\n");
    EXPECT_TRUE(player.IsCanPackageBuy(1, 0));
    player.UpdateInventoryData(38005, 1);
    EXPECT_FALSE(player.IsCanPackageBuy(1, 0)) << "the ticket is there";
    player.UpdateInventoryData(38005, 0);
    player.Traveler.Travelers = {{.id = 7}};
    EXPECT_FALSE(player.IsCanPackageBuy(1, 0)) << "the traveler is there";
    // The traveler stays in the list but is now also noted as lent, and a lent one does not block
    // the purchase.
    player.AddTempTravelerInfo(7, 100);
    EXPECT_TRUE(player.IsCanPackageBuy(1, 0)) << "but only lent";
}

TEST_F(SavedShopTest, ALimitedPackageIsOnSaleOnce) {
    GivenRows<ShopData> rows("id,showing,product_item_type\n1,1,Limited_Package\n2,1,Gold\n");
    GivenRows<PackageUnlockData> unlocks("id,package_id,limited_period\n1,1,600\n2,2,600\n");
    player.SetLimitedItem(1);
    // Has no effect although package 2 has a period of its own: its type is Gold and not
    // Limited_Package.
    player.SetLimitedItem(2);
    double end = player.GetLimitedItem(1, 0)->expiredTime;
    // The end is 600 seconds from now. The tolerance of 5 covers the time that passes between the
    // two calls.
    EXPECT_NEAR(end, GameTimer::Instance().CurrentTime() + 600, 5);
    EXPECT_FALSE(player.GetLimitedItem(2, 0));
    clocks().skip(1000);
    // The period is long over by now. Setting the package again must keep the old end, or the
    // offer would start anew each time.
    player.SetLimitedItem(1);
    EXPECT_EQ(player.GetLimitedItem(1, 0)->expiredTime, end);
}

TEST_F(SavedShopTest, ANewPackageIsMarkedUntilItWasSeen) {
    player.AddPackageAlarmData(1, true, 3);
    EXPECT_TRUE(player.IsPackageNewMark());
    EXPECT_TRUE(player.IsPackageNewMarkExceptEventPackage());
    player.RemovePackageNewMark(1);
    player.RemovePackagePopupAlarmData(1);
    EXPECT_FALSE(player.IsPackageNewMark());
    // Adding the package again brings back the popup but not the mark, which was already seen.
    player.AddPackageAlarmData(1, true, 3);
    EXPECT_TRUE(player.GetPackageAlarm(1)->isPopupAlarm);
    EXPECT_FALSE(player.IsPackageNewMark(1));
}

TEST_F(SavedShopTest, RandomBoxesHoldWhatTheirPoolSays) {
    GivenRows<ShopRandomBoxPoolData> pools("id,grade_1_count,grade_2_count\n1,2,5\n2,1,0\n");
    GivenRows<AccessoryData> accessories("id,showing,grade,boxdrop_rate,always_on_gacha_box\n"
                                         "20001,1,1,1,0\n20002,1,1,1,0\n20003,1,1,1,0\n20004,1,2,1,1\n20005,1,2,0,0\n");
    // Pool 1 wants two of grade 1 and five of grade 2. Of grade 2 only 20004 can be drawn, as
    // 20005 has a drop rate of 0, so the box holds 2 + 1 = 3, the higher grade last.
    player.ResetShopRandomBoxAccPool(1, false);
    // A reference into the save, so the checks below see what later resets do to this list.
    auto& pool = player.ShopRandomBox.currentRandomAccPoolList;
    EXPECT_EQ(pool.size(), 3u) << "all there are of the second grade";
    EXPECT_EQ(pool.back(), 20004);
    // Fills the rare list and leaves the other alone. The pool asks for one of grade 1 and none of
    // grade 2, but 20004 is marked as always in the box, which makes two.
    player.ResetShopRandomBoxAccPool(2, false);
    EXPECT_EQ(player.ShopRandomBox.currentRandomAccRarePoolList.size(), 2u) << "with the one that is always there";
    player.ResetShopRandomBoxDecoPool(1, false);
    EXPECT_EQ(pool.size(), 3u) << "no pool of decorations";
}

TEST_F(SavedShopTest, ASaleLowersPricesWhileItLasts) {
    EXPECT_EQ(player.GetSaledRubyPrice(99), 99);
    WAS::Object::Sale_Respone sale{.start_date = "2000-01-01 00:00:00", .end_date = "2999-01-01 00:00:00"};
    // Prices are rounded down: 30 percent off 99 leaves 69.3 and gives 69, and half of 99 gives
    // 49. A sale of more than 100 percent gives 0 and never a negative price.
    for (auto [percent, price, saled] : {std::array{30, 100, 70}, {30, 99, 69}, {50, 99, 49}, {900, 99, 0}}) {
        sale.ruby_sale_per = percent;
        player.SetShopSaleInfo(sale);
        EXPECT_EQ(player.GetSaledRubyPrice(price), saled);
    }
    // With the end in the past the full price is back, and the remaining time is negative instead
    // of stopping at 0.
    sale.end_date = "2001-01-01 00:00:00";
    player.SetShopSaleInfo(sale);
    EXPECT_EQ(player.GetSaledRubyPrice(99), 99);
    EXPECT_LT(player.GetShopSaleRemainTime(), 0);

    EXPECT_TRUE(player.IsFirstPerchaseRuby(3));
    player.SetUserUpdateInfo({.ruby3 = "Y"});
    EXPECT_FALSE(player.IsFirstPerchaseRuby(3));
    EXPECT_FALSE(player.IsFirstPerchaseRuby(1));
    EXPECT_TRUE(player.IsFirstPerchaseRuby(4));
}
