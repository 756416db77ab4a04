/*
 * Checks who wears which accessory or costume and that copies are neither made nor lost on the
 * way. Accessories are either spare in the handler or worn in a slot of a traveler, and a costume
 * may lend a hat that the handler then counts as owed. The handler acts on the traveler given to
 * SetActor, so tests choose one before they equip. Further tests cover selling, sale prices, and
 * the shop cards that follow a purchase.
 */
#include "engine/math/Random.h"
#include "game/actors/models/ModelActor.h"
#include "game/data/tables/AccessoryEquipData.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/Costumes.h"
#include "game/items/screens/CostumeBuySlot.h"
#include "game/items/screens/CostumeRewardInfo.h"
#include "game/state/records/CloudRecords.h"
#include "game/ui/params/ShopParams.h"
#include "tests/game/items/ItemsTest.h"

namespace {

class DressingTest : public ItemsTest {
protected:
    static constexpr int strawHat = 26001, goggles = 26006;

    static AccessoryHandler& accessories() { return inventory().AccessoryHandler(); }
    static const CSVData::CostumeData& costume(int id) { return *CSVDataManager::Instance().GetCostumeData(id); }

    /// With all its slots open.
    void welcome(int travelerId) {
        // The saved record comes back as a reference, so the level is written straight into the
        // player's data.
        player->SaveLocalTravelerData(travelerId, *CSVDataManager::Instance().GetTravelerData(travelerId)).hlv = 7;
        player->CheckTravelerLocalData();
    }
    /// Of each accessory, spare or worn. What a costume has lent is owed.
    std::map<int, int> copies() {
        // Spare copies and worn ones are added up. A lent hat has a spare count of -1 and is worn
        // once, which gives 0, so lending doesn't change the sum.
        std::map<int, int> all;
        for (auto& [id, accessory] : accessories().GetAccessoryElements()) all[id] = accessory._count;
        for (auto& traveler : player->Traveler.Travelers)
            for (auto& slot : traveler.accParts)
                if (slot.id) all[slot.id]++;
        return all;
    }
    void putOnSale(int costumeId, double begins, double ends) {
        // The times are seconds from now, so a negative begin means that the sale is already
        // running.
        CostumeShopDisplayController::Instance()->SetCostumeShopDisplayListInfo(
            {{.event_id = costumeId, .begin_date = dateText(now() + begins), .end_date = dateText(now() + ends)}});
    }
};

} // namespace

TEST_F(DressingTest, NoChangeOfClothesMakesOrLosesACopy) {
    for (int traveler : {1, 2, 7}) welcome(traveler);
    for (int id : {50101, 50102, 50107}) inventory().AddCostumeItem(id, 1);
    std::vector<int> ids{27001, 27002, 27007, 27008};
    for (int id : {strawHat, goggles, 26003, 26009, 26035}) {
        // An odd id gets two copies and an even one a single copy: two straw hats, one pair of
        // goggles. That is fewer than the three travelers, who must therefore compete for them.
        inventory().AddAccessoryItem(id, 1 + id % 2, false);
        ids.push_back(id);
    }
    // Taken after all gifts, since from here on changes of clothes may only move copies about.
    const std::map<int, int> before = copies();

    // The seed is fixed, so the number of a failing change leads to the same failure again.
    Random whim(5);
    auto any = [&](const auto& list) { return list[size_t(whim.below(int(list.size())))]; };
    int worn = 0, owed = 0;
    for (int change = 1; change <= 300; change++) {
        // Of the four deeds two equip, one takes off and one puts on a costume, so slots are
        // filled more often than they are emptied.
        int traveler = any(std::vector{1, 2, 7}), deed = whim.below(4);
        accessories().SetActor(traveler);
        if (deed < 2) accessories().EquipAccessory(any(ids));
        if (deed == 2) accessories().UnEquipAccessory(any(ids));
        if (deed == 3) {
            const CSVData::CostumeData& chosen = *any(Costumes::OfTraveler(traveler));
            Costumes::Wear(chosen, *player->GetLocalTravelerData(traveler));
        }
        // Every 70th change sends the data through its cloud form first and restarts right after,
        // so what came from the cloud must also have been saved.
        if (change % 70 == 0) player->SetCloudData(player->GetCloudData());
        if (change % 35 == 0) restart();
        ASSERT_EQ(copies(), before) << "after change " << change;
        worn += accessories().GetAccessoryItem(strawHat)->Count() == 0;
        owed += accessories().GetAccessoryItem(27001)->_count < 0;
        ASSERT_LE(accessories().GetAccessoryItem(27001)->TotalCount(), 1);
    }
    // Makes sure that the random walk did reach both hard cases, a straw hat with no spare copy
    // and a lent hat that is owed. Without them the equal sums would prove little.
    EXPECT_TRUE(worn > 0 && owed > 0);
}

TEST_F(DressingTest, ACostumesOwnHatIsInTheBagWhileAnotherIsWorn) {
    welcome(1);
    inventory().AddAccessoryItem(strawHat, 1, false);
    AccessoryElement& own = *accessories().GetAccessoryItem(27001);
    // The text is spare copies over all copies: nothing yet, then one spare with the costume, then
    // none spare while it is worn. The reference is used only before the restart, which replaces
    // the inventory.
    EXPECT_EQ(own.GetCount(), "0/0");
    inventory().AddCostumeItem(50101, 1);
    EXPECT_EQ(own.GetCount(), "1/1");
    Costumes::Wear(costume(50101), *player->GetLocalTravelerData(1));
    EXPECT_EQ(own.GetCount(), "0/1");
    accessories().SetActor(1);
    auto hat = [&] { return player->GetLocalTravelerData(1)->GetAccId(AttachPivotType::Head); };
    accessories().EquipAccessory(strawHat);
    accessories().UnEquipAccessory(strawHat);
    // Taking off the straw hat leaves the head bare; the hat of the costume doesn't return by
    // itself, but can be chosen like any other.
    EXPECT_EQ(hat(), 0);
    restart();
    // The restart has made a new handler, which has to be told its traveler again.
    accessories().SetActor(1);
    accessories().EquipAccessory(27001);
    EXPECT_EQ(hat(), 27001);
}

TEST_F(DressingTest, TheHatOfACostumeIsSoldOnce) {
    welcome(1);
    inventory().AddCostumeItem(50101, 1);
    EXPECT_TRUE(accessories().AddSellItem(27001));
    accessories().SellAccItem();
    accessories().SetActor(1);
    auto sellsAgain = [] {
        // The hat is taken off first, so that a refusal can't come merely from its being worn.
        accessories().UnEquipAccessory(27001);
        return accessories().AddSellItem(27001);
    };
    EXPECT_FALSE(sellsAgain());
    // After the sale the costume still puts its hat on, but that one is lent: once taken off it
    // leaves no spare copy to sell. The other costume brings none, which shows as 0.
    for (int worn : {50101, 50001, 50101}) {
        Costumes::Wear(costume(worn), *player->GetLocalTravelerData(1));
        EXPECT_EQ(player->GetLocalTravelerData(1)->GetAccId(AttachPivotType::Head), worn == 50101 ? 27001 : 0);
        EXPECT_FALSE(sellsAgain()) << worn;
    }
    inventory().AddCostumeItem(50101, 1);
    restart();
    EXPECT_FALSE(sellsAgain()) << "a second costume has become cloth";
}

TEST_F(DressingTest, WhoOnlyTriesCostumesOnKeepsTheHatOfTheirOwnChoice) {
    welcome(1);
    inventory().AddCostumeItem(50101, 1);
    inventory().AddAccessoryItem(strawHat, 1, false);
    accessories().SetActor(1);
    accessories().EquipAccessory(strawHat);
    // A copy on purpose, since Wear changes the player's own record. Both tries start from these
    // clothes, so the second brings back the straw hat instead of keeping 27001.
    const DataObject::LocalTravelerData before = *player->GetLocalTravelerData(1);
    for (auto [costumeId, hat] : {std::pair{50101, 27001}, {50001, strawHat}}) {
        Costumes::Wear(costume(costumeId), before);
        EXPECT_EQ(player->GetLocalTravelerData(1)->GetAccId(AttachPivotType::Head), hat);
    }
}

TEST_F(DressingTest, ACostumeLooksInTheCampAsItDidInTheWardrobe) {
    using enum AttachPivotType;
    for (const CSVData::CostumeData* row : CSVDataManager::Instance().CostumeData()) {
        if (row->grade == CostumeGradeType::Common) continue;
        welcome(row->traveler_id);
        inventory().AddCostumeItem(row->id, 1);
        accessories().SetActor(row->traveler_id);
        const std::map<AttachPivotType, int> before{{Head, strawHat}, {Neck, 26009}, {Back, 26003}, {Eye, 26002}};
        for (auto [slot, id] : before) {
            // A new copy for each costume, because those of earlier rounds may still be worn by
            // other travelers.
            inventory().AddAccessoryItem(id, 1, false);
            accessories().EquipAccessory(id);
        }
        Costumes::Wear(*row, *player->GetLocalTravelerData(row->traveler_id));
        Object& model = Asset<Template>::find(row->linked_prefab)->make(world);
        // Where the model has something under its own node of a slot, such as ownHead, the
        // accessory worn there before must have given way; otherwise the wardrobe and the camp
        // would show different things. The node itself must exist on the pivot, as it is used
        // without a check.
        for (auto [slot, accessory] : before)
            if (!ModelActor::PivotOf(model, slot)->child("own" + enumName(slot))->children().empty())
                EXPECT_NE(player->GetLocalTravelerData(row->traveler_id)->GetAccId(slot), accessory)
                    << row->linked_prefab << " has its own";
    }
}

TEST_F(DressingTest, ASpareCopyIsWornInAnOpenSlot) {
    inventory().AddAccessoryItem(strawHat, 3, false);
    accessories().SetActor(1);
    accessories().EquipAccessory(strawHat);
    EXPECT_EQ(inventory().GetItem(strawHat)->GetCount(), "3/3") << "the slot is closed";
    welcome(1);
    accessories().EquipAccessory(strawHat);
    accessories().EquipAccessory(goggles);
    EXPECT_EQ(inventory().GetItem(strawHat)->GetCount(), "2/3") << "there are no goggles";
    inventory().AddAccessoryItem(goggles, 1, false);
    accessories().EquipAccessory(goggles);
    // Both belong in the same slot, so putting on the goggles returns the straw hat to the spare
    // copies: 3/3 and 0/1. The earlier try without goggles had to leave the hat where it was.
    EXPECT_EQ(inventory().GetItem(strawHat)->GetCount() + " " + inventory().GetItem(goggles)->GetCount(), "3/3 0/1");
}

TEST_F(DressingTest, TheListOfAnAccessorySaysWhoMayWearIt) {
    struct Case {
        const char* list;
        int actor;
        bool may, isOnly;
    };
    // With -1 the border lies between actor 4999, who may wear it, and 5000, who may not. A list
    // such as 3;10001 admits those it names and makes the accessory count as an only item.
    for (Case c : {Case{"-1", 4999, true, false},
                   {"-1", 5000, false, false},
                   {"", 10001, true, false},
                   {"3;10001", 10001, true, true},
                   {"3", 1, false, true}}) {
        GivenRows<CSVData::AccessoryEquipData> rows(std::string("id,equip_target\n1,") + c.list + "\n");
        auto hat = inventory().GetAccessoryItem(strawHat);
        EXPECT_EQ(std::pair(hat->IsEquipAble(c.actor), hat->IsOnlyItem()), std::pair(c.may, c.isOnly)) << c.list;
    }
}

TEST_F(DressingTest, TheBasketTakesOnlySpareCopiesAndPaysOnce) {
    welcome(1);
    inventory().AddAccessoryItem(strawHat, 3, false);
    inventory().AddAccessoryItem(goggles, 1, false);
    inventory().GetAccessoryItem(strawHat)->Equip(1);
    // One of the three hats is worn, so two can go into the basket; a third is refused although
    // the player owns it.
    for (int id : {strawHat, goggles, strawHat}) EXPECT_TRUE(accessories().AddSellItem(id));
    EXPECT_FALSE(accessories().AddSellItem(strawHat));
    openArea(2, 20); // all is worth more now
    accessories().RemoveSellItem(goggles);
    // Each of the two hats brings 60 seconds of income, at the rate of the moment of sale and not
    // of the moment it went into the basket. The second SellAccItem finds the basket empty and
    // adds nothing.
    BigInteger gold = money().GetTotalLocalGold() + money().GetGoldPerSecond() * 60 * 2;
    accessories().SellAccItem();
    accessories().SellAccItem();
    EXPECT_EQ(money().GetTotalLocalGold(), gold);
    EXPECT_EQ(inventory().GetItem(strawHat)->GetCount() + " " + inventory().GetItem(goggles)->GetCount(), "0/1 1/1");
    EXPECT_EQ(itemLog().size(), 1);
}

TEST_F(DressingTest, ACostumeIsCheaperWhileItsSaleLastsAndIsPaidOnce) {
    struct Case {
        double begins, ends;
        int price;
    };
    // The sale includes its first moment and excludes its last: one that ends now already costs
    // 200 again, one that begins now costs 140.
    for (Case c : {Case{5, 100, 200}, {-100, 0, 200}, {0, 100, 140}}) {
        putOnSale(50101, c.begins, c.ends);
        EXPECT_EQ(Costumes::PriceNow(costume(50101)).amount, c.price);
        EXPECT_EQ(CostumeShopDisplayController::Instance()->IsCostumeSaleCharacter(1), c.price == 140);
    }
    money().UseRuby(money().GetTotalRuby(), true);
    // 139 rubies are one too few and stay; 139 + 200 - 140 leaves 199; the third call finds the
    // costume owned and takes nothing.
    for (auto [added, left] : {std::pair{139, 139}, {200, 199}, {0, 199}}) {
        money().AddFreeRuby(added, true);
        Costumes::Buy(costume(50101), Costumes::PriceNow(costume(50101)));
        EXPECT_EQ(money().GetTotalRuby(), left);
    }
    EXPECT_EQ(itemLog().size(), 1);
    pass(101);
    EXPECT_FALSE(CostumeShopDisplayController::Instance()->IsCostumeSaleListOn());
}

TEST_F(DressingTest, TheCardsOfTheShopFollowACostumeThatIsMadeInItsPreview) {
    Object& canvas = UIManager::Instance().object();
    // Both cards are made before the purchase, so the first one has to notice it without another
    // Init.
    Object &offer = Asset<Template>::find("costume-buy-slot")->make(&canvas),
           &reward = Asset<Template>::find("costume-reward")->make(&canvas);
    offer.get<CostumeBuySlot>()->Init(costume(50101));
    EXPECT_EQ(offer.find("amountTxt")->get<Text>()->text(), "140");

    inventory().AddItem(10024, 31, false);
    UIManager::Instance().Show(E_UIType::CostumeShopPreviewUI, UI::UIParamCostumePreviewData{.costumeId = 50101});
    click(E_UIType::CostumeShopPreviewUI, "getButton");
    click(E_UIType::CostumeShopPreviewUI, "getButton");
    // The first click uses 30 of the 31, the second must change nothing.
    EXPECT_EQ(inventory().GetItemCount(10024), 1);
    EXPECT_TRUE(offer.find("ownObj")->shown());

    using enum DefsValue::E_RewardType;
    // An item that came in place of a costume: the card shows the name of the costume and, as the
    // refund, the count of the item.
    reward.get<CostumeRewardInfo>()->Init({.RewardType = Item,
                                           .RewardCount = 6,
                                           .RewardId = 10024,
                                           .BeforeRewardType = RandomCostume,
                                           .BeforeRewardId = 50101});
    EXPECT_EQ(reward.find("itemNameTxt")->get<Text>()->text(), costume(50101).GetLocalName().text());
    EXPECT_EQ(reward.find("refundItemCountTxt")->get<Text>()->text(), "×6");
}
