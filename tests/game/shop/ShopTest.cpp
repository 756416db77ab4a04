/*
 * Checks the shop against the game's own tables: the odds of boxes, prices and refusals, pauses of
 * ads, limited packages, windows set by the server and lasting effects of purchases. The fixture
 * initialises the shop for each test, and the tests then reach a row by its id and complete
 * purchases on it directly. Time is moved by pass() and a new start of the game is played by
 * restart(), after which the shop has to be initialised again.
 */
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/SkillController.h"
#include "game/economy/TalentElement.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/messages/MoneyMessages.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/records/Sale_Respone.h"
#include "game/net/records/ServerEventInfo.h"
#include "game/shop/BoxPool.h"
#include "game/shop/PurchaseLog.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/shop/boxes/DropRates.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/shop/rows/Shop_Item.h"
#include "game/ui/params/ShopParams.h"
#include "tests/game/items/ItemsTest.h"

#include <algorithm>
#include <set>

namespace {

class ShopTest : public ItemsTest {
protected:
    ShopTest() { shop().Init(); }

    static ShopManager& shop() { return *ShopManager::Instance(); }
    // The category comes from the table, and neither result is checked, so the id has to exist
    // there and in the shop.
    static ShopBase& row(int id) {
        return *shop().GetShopBase(CSVDataManager::Instance().GetShopData(id)->category, id);
    }
    // Both ends are seconds from now; a negative begin makes a window that is already open.
    static WAS::Object::ServerEventInfo window(int id, double begin, double end) {
        return {.event_id = id, .begin_date = dateText(now() + begin), .end_date = dateText(now() + end)};
    }
};

/// Which may stand below a word about the thing.
double percentOf(const DropRate& line) {
    const std::string rate = line.dropRate.text();
    // Without a line break find gives npos, and npos + 1 wraps to 0, so the whole text is read.
    // The number ends where stod meets the first character that does not belong to it.
    return std::stod(rate.substr(rate.find('\n') + 1));
}

} // namespace

TEST_F(ShopTest, TheOddsThatAreShownAreTheOddsThatAreDrawn) {
    // At odds of 50 percent, 100000 draws scatter by about 0.16 points, so the 0.7 allowed below
    // leaves room for more than four deviations.
    constexpr int boxes = 100000;
    player->FillEmptyRandomBoxes();
    for (int id = 201; id <= 209; id++) {
        BoxPool pool = BoxPool::Of(*row(id).shopData);
        std::map<int, int> drawn;
        for (const UI::RandomItemData& prize : pool.Draw(boxes)) drawn[prize.id]++;
        const std::vector<DropRate> rates =
            dropRatesOf({.dataType = GachaDropProbabilityDataType::Shop, .itemGroupId = id});
        // Brings the candidates into the order of the shown lines, so that index i means the same
        // prize in both. It comes after the draw, which uses the pool as it was built.
        std::ranges::stable_sort(pool.candidates, {}, &BoxPool::Candidate::sortId);
        ASSERT_GT(rates.size(), 2u) << id;
        // Equal sizes mean that each shown line has a prize that was drawn, and none was drawn
        // that is not shown.
        ASSERT_EQ(rates.size(), drawn.size()) << id;
        for (size_t i = 0; i < rates.size(); i++)
            EXPECT_NEAR(100.0 * drawn[pool.candidates[i].id] / boxes, percentOf(rates[i]), 0.7) << id;
    }
}

TEST_F(ShopTest, WhatIsSaidToComeInBoxesComesInThem) {
    std::set<int> seen;
    // One filling holds only some accessories, so the boxes are filled 200 times and what they
    // offer is collected before anything is compared.
    for (int day = 0; day < 200; day++) {
        player->ResetAllRandomBoxData();
        const auto& boxes = player->ShopRandomBox;
        for (const auto& pool : {boxes.currentRandomAccPoolList, boxes.currentRandomAccRarePoolList})
            seen.insert(pool.begin(), pool.end());
    }
    for (auto* accessory : CSVDataManager::Instance().AccessoryShowData())
        if (inventory().GetAccessoryItem(accessory->id)->IsNotiBoxDrop())
            EXPECT_TRUE(seen.contains(accessory->id)) << accessory->icon_name;
}

TEST_F(ShopTest, TheOddsOfOtherDrawsAddUp) {
    using Type = GachaDropProbabilityDataType;
    const UI::UIParamGachaDropProbabilityData draws[]{
        {.dataType = Type::Event, .eventId = 23},
        {.dataType = Type::Event, .eventId = 2},
        {.dataType = Type::Event, .itemGroupId = int(Event_Grade_Type::Legend), .eventId = 25},
        {.dataType = Type::CostumeRandomBox, .itemGroupId = 2},
        {.dataType = Type::MiniGame, .eventId = int(MiniGame_Type::Fish)}};
    for (const auto& draw : draws) {
        double sum = 0;
        for (const DropRate& line : dropRatesOf(draw)) sum += percentOf(line);
        // The lines are rounded for display, so their sum may miss 100 by a little.
        EXPECT_NEAR(sum, 100, 0.2) << enumName(draw.dataType) << " " << draw.eventId;
    }
}

TEST_F(ShopTest, TooLittleBuysNothing) {
    player->FillEmptyRandomBoxes();
    player->SetShopSaleInfo({}); // whatever the calendar has today
    money().UseRuby(money().GetTotalRuby(), true);
    money().AddFreeRuby(9, true);
    money().AddFreeDia(9, true);
    inventory().AddItem(30026, 3, false);
    row(204).MultiCount = 10;
    itemLog();
    // BuyComplete is called without BuyItem before it, so it has to refuse by itself when the
    // means are short.
    for (int id : {7, 10, 14, 42, 45, 202, 204}) row(id).BuyComplete();
    EXPECT_EQ(money().GetTotalRuby(), 9);
    EXPECT_EQ(money().GetTotalDia(), 9);
    EXPECT_EQ(inventory().GetItemCount(30026), 3);
    EXPECT_TRUE(itemLog().empty());
}

TEST_F(ShopTest, WhatAnEventSellsComesThoughTheEventsAreNotKnownYet) {
    constexpr int pot = 23, spoon = 90231;
    // No event information was given, so the way from product 23 to item 90231 must not depend on
    // it.
    shop().ProvideShopProductData({.product_type = E_ShopProductType::EventMaterial, .product_id = pot, .amount = 100});
    EXPECT_EQ(inventory().GetItemCount(spoon), 100);
}

TEST_F(ShopTest, ATicketPaysBeforeRubiesAndASaleRoundsDown) {
    WAS::Object::Sale_Respone sale{
        .start_date = dateText(now() - 10), .end_date = dateText(now() + 100), .ruby_sale_per = 50};
    player->SetShopSaleInfo(sale);
    auto& jar = static_cast<Shop_Item&>(row(10));
    // Half of 15 would be 7.5 and is charged as 7.
    EXPECT_EQ(jar.PriceOf(1).amount, 7);
    // A single ticket is enough to take the place of the price, even while the sale is running.
    inventory().AddItem(30002, 1, false);
    EXPECT_FALSE(jar.PriceOf(1).takesMoney());
}

TEST_F(ShopTest, AnAdComesBackAfterItsPauseThoughTheGameWasEnded) {
    ASSERT_TRUE(row(1).adsItem->IsActive());
    row(1).adsItem->UpdateCoolTime();
    // The pause has to be read back from what was saved, as the row of the earlier start is gone.
    restart();
    shop().Init();
    EXPECT_FALSE(row(1).adsItem->IsActive());
    // One second more than an hour. Execute then gives the shop its turn to notice that the pause
    // is over.
    pass(3601);
    shop().Execute(0);
    EXPECT_TRUE(row(1).adsItem->IsActive());
    EXPECT_FALSE(row(13).adsItem->IsActive()) << "the quests have not come so far";
}

TEST_F(ShopTest, ALimitedPackageHasItsTimeOnce) {
    constexpr int housewarming = 18;
    EXPECT_FALSE(shop().PackageUnlockCheck(housewarming, 0));
    openArea(9, 1);
    EXPECT_TRUE(shop().PackageUnlockCheck(housewarming, 0));
    pass(2 * GameTimer::ONE_DAY);
    EXPECT_TRUE(shop().PackageUnlockCheck(housewarming, 0));
    // Together three days and two seconds. The area is still open, but that does not start the
    // time again.
    pass(GameTimer::ONE_DAY + 2);
    EXPECT_FALSE(shop().PackageUnlockCheck(housewarming, 0));
}

TEST_F(ShopTest, TheServersWindowsCountOnlyOnceTheyHaveBegun) {
    constexpr int pantry = 37;
    // This window opens in 50 seconds, and 100 pass, yet the package is not on sale: a window that
    // had not begun when it was told does not count later. Of the two ruby windows only the one
    // ending at 200 is taken, which leaves 100.
    shop().SetServerPackageListInfo({window(pantry, 50, 500)});
    shop().SetRubyEventOnInfo({window(0, 50, 500), window(0, -50, 200)});
    pass(100);
    EXPECT_FALSE(shop().IsOnSale(*row(pantry).shopData));
    EXPECT_NEAR(shop().GetRubyEventRemainTime(), 100, 3);
    shop().SetServerPackageListInfo({window(pantry, -50, 150)});
    EXPECT_TRUE(shop().IsOnSale(*row(pantry).shopData));
    pass(200);
    EXPECT_FALSE(shop().IsOnSale(*row(pantry).shopData));
    EXPECT_FALSE(shop().IsRubyEventOn());
}

TEST_F(ShopTest, RubiesComeAsTheyWereShownWhateverTheServerSaysMeanwhile) {
    constexpr int pack = 2;
    // The first-purchase bonus of this pack is marked as used, so only the ruby event can double
    // its 50 rubies.
    player->SetUserUpdateInfo({.ruby2 = "y"});
    shop().SetRubyEventOnInfo({window(0, -50, 200)});
    // The offer is fixed here, while the event is on. The first completion gives 100 though the
    // event has ended; the second has no such offer and adds 50.
    row(pack).BuyItem();
    shop().SetRubyEventOnInfo({});
    for (int rubies : {100, 150}) {
        row(pack).BuyComplete();
        EXPECT_EQ(money().GetTotalRuby(), rubies);
    }
}

TEST_F(ShopTest, OfAPackWithABonusOnlyThePackFlies) {
    constexpr int pack = 2;
    BigInteger flown;
    MessageListeners counters;
    counters.Listen(eMESSAGE_CODE::MoneyAcquireIconEffect, [&](const IMessage& told) {
        const auto& money = told.as<Message::MoneyAcquireIconEffect>();
        if (money.moneyType == DefsValue::E_MoneyType::Ruby) flown += money.value;
    });
    row(pack).BuyComplete();
    EXPECT_EQ(money().GetTotalRuby(), 100);
    // The first purchase gives 50 rubies and 50 as a bonus, but the message for the flying icons
    // carries only the pack.
    EXPECT_EQ(flown, 50);
}

TEST_F(ShopTest, TheSubscriptionsSkillCountsOnceAndEndsWithIt) {
    auto bonus = [] { return SkillController::ValueOf(DefsValue::E_SkillEffectType::Increase_Material_Drop_Rate); };
    const float without = bonus();
    shop().SetSubscribed(true);
    const float with = bonus();
    EXPECT_GT(with, without);
    // Said again, before and after a restart, the subscription must not add its skill a second
    // time.
    shop().SetSubscribed(true);
    restart();
    shop().Init();
    shop().SetSubscribed(true);
    EXPECT_EQ(bonus(), with);
    shop().SetSubscribed(false);
    EXPECT_EQ(bonus(), without);
}

TEST_F(ShopTest, TalentsThatWereBoughtComeOnce) {
    const CSVData::ShopData& gifted = *row(15).shopData;
    auto& camp = *BaseCampController::Instance();
    camp.Init();
    auto bonus = [&] {
        return camp.GetTalentElement(DefsValue::E_BaseCampTalentType::IncreaseProductGold)->BonusLevel();
    };
    player->BuyPackageItem(gifted.id, gifted.etc_value);
    shop().BuyShopProductList(CSVDataManager::Instance().GetShopProductList(gifted.product_group_id));
    const int once = bonus();
    EXPECT_GT(once, 0);
    // The purchase is noted by now, so a gift applied both when bought and at the start would
    // count twice.
    shop().Init();
    EXPECT_EQ(bonus(), once);
}

TEST_F(ShopTest, PurchasesAreToldByTheirTokens) {
    EXPECT_EQ(GetInAppLogToken({.id = 4}), DefsValue::LogToken::INAPP_RUBY_2_6[2]);
    // What stands before "package" and the number at the end are cut off; a price id without that
    // word gives no token.
    EXPECT_EQ(GetInAppLogToken({.id = 90, .price_id_aos = "x_package_event_deco_1"}), "package_event_deco");
    EXPECT_EQ(GetInAppLogToken({.id = 90, .price_id_aos = "pot"}), "");
}
