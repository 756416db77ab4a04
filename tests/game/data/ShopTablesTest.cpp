/*
 * Checks which shop rows are served, in what order, and how rows lead to events, areas and
 * travelers. Part of the answers depend on state outside the tables: the build type in Main and
 * the last open area. The helpers set that state before they ask, so one set of rows can be tried
 * under several conditions.
 */
#include "game/data/tables/EventShopData.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/loop/Main.h"
#include "tests/game/data/DataTest.h"

using namespace CSVData;

namespace {
class ShopTablesTest : public DataTest {};
} // namespace

TEST_F(ShopTablesTest, RowsStandInOrderAndWaitForTheirVersion) {
    auto served = [&](BuildType type) {
        // Set before the rows are put in place, so that reading and asking both see this build
        // type.
        Main::Instance().buildType = type;
        GivenRows<ShopData> rows(
            "id,category,order,shop_version,showing\n"
            "1,Recipe,5,,1\n2,Recipe,2,9.0.0,1\n3,Currency,9,1.0.0,1\n4,Recipe,1,,0\n5,Recipe,3,soon,1\n");
        return ids(data.ShopData());
    };
    // The category goes before the order: 3 leads despite its 9, then the recipes follow by 2, 3
    // and 5.
    EXPECT_EQ(served(BuildType::Dev), "3 2 5 1");
    // A live build drops row 2, which waits for 9.0.0. An empty version and the unreadable 'soon'
    // hold nothing back.
    EXPECT_EQ(served(BuildType::Live), "3 5 1");
}

TEST_F(ShopTablesTest, AnEventPackageSellsWhatItsEventSays) {
    GivenRows<EventShopData> events("id,connect_value,event_id,product_group_id\n1,-1,23,700\n2,-1,24,701\n");
    GivenRows<ShopData> rows(
        "id,category,order,product_item_type,product_group_id,etc_value,price_type,price_id_aos,showing\n"
        "1,Etc,1,Event_Package,-1,24,InApp,pot,1\n"
        "2,Etc,2,Event_Package,800,24,InApp,pot,1\n"
        "3,Etc,3,Subscribe,800,0,Ruby,30,1\n"
        "4,Etc,4,Ruby,0,0,Ruby,cheap,1\n");
    // Row 1 has -1 as its group, so the group comes from the event in etc_value: 24 leads to 701.
    // Row 2 keeps its own 800 although it names the same event.
    EXPECT_EQ(data.GetShopDataByGroupId(701)->id, 1);
    EXPECT_EQ(data.GetShopDataByGroupId(800)->id, 2) << "subscriptions are no packages";
    EXPECT_EQ(data.GetShopDataByPriceId("pot")->id, 2) << "the last one counts";
    EXPECT_EQ(data.GetShopDataByPriceId("pan"), nullptr);
    EXPECT_EQ(data.GetEventPackageData(3), nullptr);
    // -1 means that there is no price in numbers, as with the InApp row 1 and with 'cheap' in row
    // 4.
    for (auto [id, price] : {std::pair(1, -1), {3, 30}, {4, -1}}) EXPECT_EQ(data.GetShopData(id)->Price(), price) << id;
    // No row has this category, but it counts as present all the same.
    EXPECT_TRUE(data.GetHasShopCategory(ShopCategoryType::MainBanner));
    EXPECT_FALSE(data.GetHasShopCategory(ShopCategoryType::Recipe));
}

TEST_F(ShopTablesTest, APackageIsSoldUntilTheNextAreaOpens) {
    GivenRows<PackageUnlockData> rows("id,package_id,condition_type,condition_value,condition_value2\n"
                                      "1,100,AreaOpen,3,5\n2,101,EventOn,3,0\n3,101,EventOn,4,0\n");
    auto onSale = [&](int lastOpenId) {
        areas._lastOpenId = lastOpenId;
        return ids(data.GetPackageUnlockDatas(PackageUnlockType::AreaOpen, 0));
    };
    EXPECT_EQ(onSale(2), "");
    // The package is on sale from area 3 and no longer at area 5: the first value is included, the
    // second isn't.
    EXPECT_EQ(onSale(3), "1");
    EXPECT_EQ(onSale(5), "");
    // For events the number passed in decides, not the open area.
    EXPECT_EQ(ids(data.GetPackageUnlockDatas(PackageUnlockType::EventOn, 4)), "3");
    EXPECT_EQ(data.GetEventPackageUnlockData(101, 4)->id, 3);
}

TEST_F(ShopTablesTest, ATravelerIsSoldAsItselfOrAsItsTicket) {
    GivenRows<TravelerData> travelers(
        "id,invite_fee_type,invite_fee_value,showing\n10001,Ticket,30021,1\n10002,Ruby,30021,1\n");
    GivenRows<ShopProductData> lines(
        "id,product_type,product_id\n1,Traveler,10001\n2,TravelerTicket,30021\n3,Item,30021\n4,Traveler,10009\n");
    EXPECT_EQ(data.GetShopProductByRewardTraveler(10001)->id, 2);
    // The fee value is the same 30021, but a Ruby fee makes it no ticket.
    EXPECT_EQ(data.GetShopProductByRewardTraveler(10002), nullptr);
    EXPECT_EQ(data.GetShopProductByRewardTraveler(10009)->id, 4) << "no such traveler, but it is for sale";
    EXPECT_EQ(data.GetShopProductByRewardItem(30021)->id, 3);
}
