/*
 * Checks what the inventory accepts, how it stores it and what it reports to the item log. Rewards
 * go in through each way of granting, are compared at once, and again after a restart that leaves
 * only what was saved. Other tests cover things that can be had once and turn into gold or cloth,
 * removals beyond the stock, and the form of the log records.
 */
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/RandomBoxPoolData.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "tests/game/items/ItemsTest.h"

using DefsFunc::CreateRewardInfo;
using DefsValue::E_RewardType;

namespace {
class InventoryTest : public ItemsTest {};
} // namespace

TEST_F(InventoryTest, TheRangeOfAnIdSaysItsKind) {
    using enum InventoryType;
    // The pairs stand on the borders: a kind begins one above a multiple of ten thousand and
    // includes the next multiple, so 20000 is still a material and 20001 an accessory.
    const std::pair<int, InventoryType> kinds[]{
        {-1, None},      {10000, None},    {10001, Material}, {20000, Material}, {20001, Accessory}, {30001, ShopItem},
        {50000, Recipe}, {60000, Costume}, {60001, None},     {90000, None},     {90001, Material}};
    for (auto [id, kind] : kinds) EXPECT_EQ(InventoryController::GetInventoryType(id), kind) << id;
    // These ids lie in a known range but have no row, except 7, which is in no range; none of them
    // may leave an entry in the list.
    for (int rowless : {19999, 29999, 39999, 49999, 59999, 99999, 7}) inventory().AddItem(rowless, 1, true);
    EXPECT_TRUE(player->Inventory.list.empty());
}

TEST_F(InventoryTest, EveryKindOfRewardIsHeldLoggedAndKeptByEachWayOfGranting) {
    // Returns a function instead of a number, so the same entry can be read before the grant,
    // after it and after the restart.
    auto item = [](int id) { return [id] { return BigInteger(inventory().GetItemCount(id)); }; };
    struct Kind {
        E_RewardType type;
        int id, count;
        std::function<BigInteger()> held;
    };
    // The place in this list matters: the last one, number 5, is the one expected to log.
    const std::function<void(const DefsValue::RewardInfo&)> ways[]{
        [](auto& reward) { DefsFunc::GetReward(reward, true); },
        [](auto& reward) { DefsFunc::GetReward(reward.RewardType, reward.RewardId, reward.RewardCount, true); },
        [](auto& reward) { DefsFunc::GetRewardAcquire(reward, false); },
        [](auto& reward) { DefsFunc::GetRewardList({reward}, true, false); },
        [](auto& reward) { DefsFunc::GetRewardList({reward}, false, true); },
        [](auto& reward) { grant(reward, {E_GetItemRoute::Attendence}); }};

    for (int way = 0; way < int(std::size(ways)); way++) {
        constexpr int track = 4;
        // Recipes and costumes can be had only once, and what earlier ways granted is kept, so
        // their ids move on with the way: way 2 takes 40003, 40013 and 50103. The other ids can
        // repeat, as their counts simply grow.
        const Kind kinds[]{{E_RewardType::Gold, 0, 70, [] { return money().GetTotalLocalGold(); }},
                           {E_RewardType::Heart, 0, 60, [] { return money().GetTotalLocalHeart(); }},
                           {E_RewardType::Token, 0, 9, [] { return money().GetToken(); }},
                           {E_RewardType::Ruby, 0, 5, [] { return money().GetTotalRuby(); }},
                           {E_RewardType::Dia, 0, 4, [] { return money().GetTotalDia(); }},
                           {E_RewardType::Ticket, 0, 3, [] { return money().GetTotalTicket(); }},
                           {E_RewardType::RainbowCoin, 0, 2, [] { return money().GetRainbowCoin(); }},
                           {E_RewardType::Item, 10003, 8, item(10003)},
                           {E_RewardType::Item, 26001, 2, item(26001)},
                           {E_RewardType::Item, 30011, 3, item(30011)},
                           {E_RewardType::Item, 90231, 6, item(90231)},
                           {E_RewardType::Item, 90351, 7, [] { return inventory().GetItem(90351)->BigCount(); }},
                           {E_RewardType::Item, 40001 + way, 1, item(40001 + way)},
                           {E_RewardType::Recipe, 40011 + way, 1, item(40011 + way)},
                           {E_RewardType::Item, 50101 + way, 1, item(50101 + way)},
                           {E_RewardType::BGM, track, 1, [&] { return int(player->GetBgmData(track).open); }}};

        // The track is closed again for each way, so that opening it counts as one more.
        player->GetBgmData(track).open = false;
        std::vector<BigInteger> expected;
        for (const Kind& kind : kinds) {
            // Read right before its own grant. If a later grant changed an earlier kind, the
            // comparison after the restart would show it.
            expected.push_back(kind.held() + kind.count);
            ways[way](CreateRewardInfo(kind.type, kind.id, kind.count));
            EXPECT_EQ(kind.held(), expected.back()) << "way " << way << ": " << enumName(kind.type) << kind.id;
        }
        restart();
        for (size_t i = 0; i < std::size(kinds); i++)
            EXPECT_EQ(kinds[i].held(), expected[i]) << "way " << way << ": " << enumName(kinds[i].type) << kinds[i].id;

        // Only the last way logs; with the others their caller does.
        std::vector<Json> log = itemLog();
        // Reading the log also empties it, so each way sees only its own records. The assertion
        // stops the test before a wrong size could lead past the end of the kinds.
        ASSERT_EQ(log.size(), way == 5 ? std::size(kinds) : 0);
        for (size_t i = 0; i < log.size(); i++)
            EXPECT_EQ(
                std::tuple(log[i]["item_type"].integer(), log[i]["item_id"].integer(), log[i]["item_count"].integer()),
                std::tuple(int(kinds[i].type), kinds[i].id, kinds[i].count));
    }
}

TEST_F(InventoryTest, BoxesAndFriendsFillItToo) {
    auto accessories = [] {
        int count = 0;
        for (auto& [id, accessory] : inventory().AccessoryHandler().GetAccessoryElements()) count += accessory.Count();
        return count;
    };
    GivenRows<CSVData::RandomBoxPoolData> box(
        "id,reward_type,reward_id,reward_amount\n1,Item,10003,4\n2,GoldScale,0,10\n"
        "3,RandomAccessory,0,1\n4,RandomRecipe,0,1\n");
    BigInteger gold = money().GetTotalLocalGold();
    testTemplate("no-opening", "<object><UIBase/></object>");
    // An empty screen stands in for the opening of the box, so the rewards are granted without its
    // show.
    UIManager::Instance().UseTemplate(E_UIType::GachaOpenUI, "no-opening");
    DefsFunc::GetRandomBoxReward(CSVDataManager::Instance().RandomBoxPoolData());
    DefsFunc::GetSocialReward(SocialRewardType::Item, 10003, 1);
    DefsFunc::GetSocialReward(SocialRewardType::RandomAccessory, 0, 1);
    DefsFunc::GetReward(E_RewardType::Gold, 0, BigInteger(5));
    restart();
    // Four from the box and one from a friend make 5; box and friend give an accessory each; the
    // recipe comes from the box alone.
    EXPECT_EQ(std::tuple(inventory().GetItemCount(10003), accessories(), inventory().GetRecipeAllCount()),
              std::tuple(5, 2, 1));
    // The amount of GoldScale is in seconds of income, here ten, and the 5 are the plain gold
    // granted last.
    EXPECT_EQ(money().GetTotalLocalGold(), gold + money().GetGoldPerSecond() * 10 + 5);
    EXPECT_EQ(itemLog().size(), 2) << "those of friends";
}

TEST_F(InventoryTest, WhatCanBeHadOnceTurnsIntoSomethingElseAndNotAgainAtTheNextStart) {
    BigInteger gold = money().GetTotalLocalGold(), each = money().GetGoldPerSecond() * 60;
    // Without an income the gold checks below would hold even if nothing had been paid.
    ASSERT_GT(each, 0);
    // One of the two recipes is kept and the other becomes gold, then all three of the next call
    // do: four times a minute's income in total. The result says whether the recipe was new.
    EXPECT_TRUE(inventory().AddRecipeItem(40001, 2, false, false));
    EXPECT_FALSE(inventory().AddRecipeItem(40001, 3, true, false));
    inventory().AddCostumeItem(50101, 3);
    int cloth = inventory().GetItemCount(10024);
    // Two of the three costumes are surplus and give 6 to 12 cloth each, so 12 to 24 together.
    EXPECT_TRUE(cloth >= 2 * 6 && cloth <= 2 * 12) << cloth;
    inventory().AddCostumeItem(50102, 1);
    inventory().RemoveCostumeItem(50102, 1);

    restart();
    EXPECT_EQ(money().GetTotalLocalGold(), gold + each * 4);
    EXPECT_TRUE(inventory().IsNewRecipeExist());
    // The restart must not turn anything into gold or cloth a second time, nor bring back the
    // costume that was removed.
    for (auto [id, count] : {std::pair{40001, 1}, {50101, 1}, {50102, 0}, {10024, cloth}})
        EXPECT_EQ(inventory().GetItemCount(id), count) << id;
}

TEST_F(InventoryTest, NobodyGivesMoreThanThereIs) {
    for (int id : {10001, 26001, 30011}) {
        inventory().AddItem(id, 2, false);
        inventory().RemoveItem(id, 3);
        // A removal beyond the stock is refused as a whole; it doesn't take the two that are
        // there.
        EXPECT_EQ(inventory().GetItem(id)->_count, 2);
    }
    // Far beyond what a 64-bit integer holds, so a detour through one, also when saving, would
    // show.
    BigInteger vast = BigInteger(10).power(40);
    inventory().AddBigIntItem(90355, vast);
    inventory().RemoveBigIntItem(90355, vast + 1);
    inventory().RemoveBigIntItem(90355, 1);
    restart();
    EXPECT_EQ(inventory().GetItem(90355)->BigCount(), vast - 1);
    EXPECT_FALSE(inventory().IsHaveItem(90355));
}

TEST_F(InventoryTest, TheLogHasAmountsAsNumbersOrAsTextAndNoErrorTwiceInARow) {
    inventory().SendGetItemLog(E_GetItemRoute::OfflineItem, CreateRewardInfo(E_RewardType::Gold, -1, BigInteger(12345)),
                               {{.priceType = E_GetItemPrice::OfflineTime, .priceCountStr = "7200"}}, "abcde");
    inventory().SendGetItemLog(E_GetItemRoute::Event, Event_Reward_Type::Costume, -1, 3, {}, "0");
    std::vector<Json> log = itemLog();
    ASSERT_EQ(log.size(), 2);
    // The big amount goes into the text, cut and not rounded (12.345 becomes 12.34A), while the
    // plain item_count stays 0.
    EXPECT_EQ(log[0]["use_items"].text(), R"({"item_countstr":"12.34A","dataList":[{"priceType":24,"priceId":0,)"
                                          R"("priceIdStr":"","priceCount":0,"priceCountStr":"7200"}]})");
    // Three fields joined for one comparison: id -1, count 0 and key abcde.
    EXPECT_EQ(log[0]["item_id"].text() + log[0]["item_count"].text() + log[0]["seq_key"].text(), "-10abcde");
    EXPECT_EQ(log[1]["use_items"].text(), R"({"item_countstr":"","dataList":[]})");
    EXPECT_EQ(log[1]["item_type"].text() + log[1]["item_id"].text() + log[1]["item_count"].text(), "503");

    using enum E_GetItemRoute;
    // The second error follows directly on the first and is dropped; after the shop record an
    // error is news again. That leaves three, as the two records above were already taken out.
    for (E_GetItemRoute route : {ErrorLog, ErrorLog, Shop, ErrorLog})
        inventory().SendGetItemLog(route, E_RewardType::None, 0, 1, {}, "0");
    EXPECT_EQ(itemLog().size(), 3);
}
