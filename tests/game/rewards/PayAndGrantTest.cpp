/*
 * Checks both directions of trade: prices that are paid or refused, and rewards that are granted,
 * flown to the counters and shown. Paying has to take the money and the item of a price together
 * or leave both alone, and a refusal has to open the right screen. Granting saves at once, while
 * the total or the counter may follow after the flight. The tests share the 100 gold with which
 * the player begins and a counter pill built with the fixture.
 */
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/quests/dream/Dreams.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/rewards/flights/MoneyAcquireIconEffectUI.h"
#include "game/rewards/screens/PayButton.h"
#include "tests/game/ui/PlayedUITest.h"

using DefsFunc::CreateRewardInfo;
using DefsValue::E_MoneyType;
using DefsValue::E_RewardType;

namespace {

class PayAndGrantTest : public PlayedUITest {
protected:
    PayAndGrantTest() {
        Localization::Instance().Init();
        inventory.Init();
    }
    int items() const { return inventory.GetItemCount(item); }

    static constexpr int item = DefsValue::ConstantValue::AD_SKIP_TICKET_ID;
    InventoryController& inventory = *InventoryController::Instance();
    Ref<Text> counter = build("<money-pill/>").find("countTxt")->get<Text>();
};

} // namespace

TEST_F(PayAndGrantTest, APriceIsPaidWholeOrNotAtAll) {
    money.AddFreeRuby(5, true);
    inventory.AddItem(item, 2, false);
    constexpr E_UIType shop = E_UIType::CommonPopUpUI, line = E_UIType::SystemMessageUI;
    // Each price stands with the screen its refusal must open, or with none. The fifth could pay
    // its ruby but has 2 of the 3 items, so the ruby must stay too, which the total of 5 confirms
    // afterwards.
    const std::pair<Price, std::optional<E_UIType>> refused[] = {
        {{E_MoneyType::Ruby, 6}, shop},          {{E_MoneyType::Ruby, BigInteger(1e30)}, shop},
        {{E_MoneyType::Gold, 101}, line},        {{E_MoneyType::Gold, 101, item, 1}, line},
        {{E_MoneyType::Ruby, 1, item, 3}, line}, {{E_MoneyType::Gold, -1}, line},
        {Price::ofItem(item, -1), line},         {{E_MoneyType::Ads}, {}}};
    for (const auto& [price, told] : refused) {
        SCOPED_TRACE(enumName(price.moneyType) + " " + price.amount.toText());
        EXPECT_FALSE(payOrOffer(price));
        // An empty told equals neither screen, so for the ad price both have to be closed.
        for (E_UIType screen : {shop, line}) EXPECT_EQ(screens->IsOpen(screen), told == screen);
        screens->CloseAll();
    }
    EXPECT_FALSE(canPayOrTell({E_MoneyType::Ruby, 6}));
    EXPECT_TRUE(screens->IsOpen(line) && !screens->IsOpen(shop)) << "only some screens lead to the shop";
    EXPECT_EQ(money.GetTotalRuby(), 5);
    // This price takes exactly what is there, 100 gold and 2 items. An empty price counts as paid.
    EXPECT_TRUE(payOrOffer({E_MoneyType::Gold, 100, item, 2}) && pay({}));
    EXPECT_EQ(player.User.gold, "0");
    EXPECT_EQ(items(), 0);
}

TEST_F(PayAndGrantTest, WhoLacksAMaterialReadsWhereItComesFrom) {
    std::set<int> taken{Dreams::price().itemId};
    for (const auto& [id, area] : CSVDataManager::Instance().TravelAreaDataDic()) taken.insert(area->need_material_id);
    // Areas that need no material carry 0, which is not an item.
    taken.erase(0);
    for (int id : taken) {
        const Phrase name = DefsFunc::GetRewardName(E_RewardType::Item, id);
        EXPECT_FALSE(canPayOrTell(Price::ofItem(id, 1)));
        // The message must differ from the general one about a lacking material, which does not
        // say where to find it.
        EXPECT_NE(screens->GetUI(E_UIType::SystemMessageUI)->object().find<Text>()->text(),
                  localText("local_deco_lack_material", name));
    }
}

TEST_F(PayAndGrantTest, MoneyArrivesOnceHoweverManyLayersLetItFly) {
    // Each round after the first adds one more flight layer to those already built. The rounds end
    // at 150, 200 and 250 gold. If both layers of the last round paid out, it would end at 300.
    for (int layers = 0, gold = 150; layers <= 2; layers++, gold += 50) {
        SCOPED_TRACE(layers);
        if (layers > 0) build("<money-flights/>").find<MoneyAcquireIconEffectUI>()->Init();
        grant(CreateRewardInfo(E_RewardType::Gold, 0, 50), {});
        EXPECT_EQ(player.User.gold, std::to_string(gold)) << "in the same frame";
        // With a layer the total lags 50 behind the saved gold until the flight lands. Without one
        // it is right at once.
        EXPECT_EQ(money.GetTotalGold(), layers > 0 ? gold - 50 : gold);
        wait(1.5);
        EXPECT_EQ(money.GetTotalGold(), gold);
        EXPECT_EQ(counter->text(), std::to_string(gold));
    }
}

TEST_F(PayAndGrantTest, CountersKeepASecretUntilItIsTold) {
    build("<money-flights/>").find<MoneyAcquireIconEffectUI>()->Init();
    Ref<Text> rubies = build("<money-pill money='Ruby'/>").find("countTxt")->get<Text>();
    const DefsValue::RewardInfo prize = CreateRewardInfo(E_RewardType::Ruby, 0, 3);
    money.AddFreeRuby(10, true);
    money.UseRuby(2, true);
    grant(prize, {.isSecret = true});
    // 10 - 2 + 3 = 11 are owned, but the pill may show only 10 - 2 = 8 until tellOf reveals the
    // prize.
    EXPECT_EQ(money.GetTotalRuby(), 11) << "the player has it at once";
    wait(1.5);
    EXPECT_EQ(rubies->text(), "8") << "the fee told nothing of it either";
    tellOf(prize, {});
    wait(1.5);
    EXPECT_EQ(rubies->text(), "11");
}

TEST_F(PayAndGrantTest, NoKindOfRewardIsSwallowed) {
    // The same rewards are granted once with and once without flight, so each amount arrives
    // twice: 6 tokens, 8 dia and 10 items.
    for (bool flies : {true, false})
        grant({CreateRewardInfo(E_RewardType::Token, 0, BigInteger(3)), CreateRewardInfo(E_RewardType::Dia, 0, 4),
               CreateRewardInfo(E_RewardType::Item, item, BigInteger(5))},
              {.flies = flies});
    EXPECT_EQ(money.GetToken(), 6);
    EXPECT_EQ(money.GetTotalDia(), 8);
    EXPECT_EQ(items(), 10);
    EXPECT_THROW(grant(CreateRewardInfo(E_RewardType::RandomCostume, 0, 1), {}), Error);
}

TEST_F(PayAndGrantTest, ButtonsFollowWhatThePlayerHas) {
    Object &pay = build("<pay-button><label name='tag' style='tag'/></pay-button>"), &ad = build("<ad-button/>");
    PayButton& price = *pay.get<PayButton>();
    price.show({E_MoneyType::Dia, 2, item, 1});
    // The dia suffice but the item is missing, so the button looks unlit. It can still be pressed.
    money.AddFreeDia(2, true);
    EXPECT_FALSE(price.isLit());
    EXPECT_EQ(pay.find("amountTxt")->get<Text>()->style(), "button-off");
    EXPECT_EQ(pay.find("tag")->get<Text>()->style(), "tag") << "it has a ground of its own";
    EXPECT_TRUE(pay.get<Button>()->interactable() && ad.find("adMark")->shown());
    pay.hide();
    // The items arrive while the button is hidden, so showing it again has to bring its look up to
    // date.
    inventory.AddItem(item, 3, false);
    pay.show();
    EXPECT_TRUE(price.isLit());
    EXPECT_EQ(pay.find("itemTxt")->get<Text>()->text(), "3/1");
    EXPECT_EQ(ad.find("ticketTxt")->get<Text>()->text(), "3");
    EXPECT_FALSE(ad.find("adMark")->shown());

    price.showClosed("local_gold");
    // A change of money must not light a closed button again, although 3 dia would cover the old
    // price of 2.
    money.AddFreeDia(1, true);
    EXPECT_FALSE(price.isLit() || pay.get<Button>()->interactable());
}
