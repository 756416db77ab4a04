/*
 * Plays a season from departure to shop: a traveler leaves for a place, tires, comes home with
 * finds and tokens, and the tokens are traded for offers. The fixture opens season 31 and stores
 * the fox, so a test begins with a running event and someone to send. Time passes by moving the
 * clock with skip, and a journey has to be sent, skipped and claimed in that order to pay. The
 * shop and box tests bring their own table rows, so their expected numbers can be read next to
 * them.
 */
#include "game/data/tables/EventExplorationPlaceData.h"
#include "game/data/tables/EventTokenShopRewardData.h"
#include "game/data/tables/PersonalEventBoxData.h"
#include "game/data/tables/VipTravelerLevelData.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/economy/SkillElement.h"
#include "game/events/seasons/TokenShop.h"
#include "game/state/LocalUserInfo.h"
#include "tests/game/data/GivenRows.h"
#include "tests/game/events/EventsTest.h"

namespace {

class SeasonsTest : public EventsTest {
protected:
    static constexpr int map = 31, fox = 1;
    static constexpr double day = 86400;

    SeasonsTest() {
        // The season began a minute ago. The journey test later skips past the middle time, one
        // day off, but counts on the season record still being there to pay those who return.
        startSeason(map, now() - 60, now() + day, now() + 2 * day);
        player->SaveLocalTravelerData(fox, *CSVDataManager::Instance().GetTravelerData(fox));
    }

    static ExplorationFactory& explorations() { return money().ExplorationFactory; }
    // Orders count from 1 and are positions in the list, not place ids. An order of 0 turns into a
    // huge index, so at() throws instead of reading past the list.
    const ExplorationFactory::Place& place(int order) {
        return *explorations().GetExplorationPlaceDatas().at(size_t(order - 1));
    }
    void send(const ExplorationFactory::Place& to) {
        explorations().StartExploration({player->GetLocalTravelerData(fox)}, to);
    }
    int fatigue() { return ExplorationFactory::FatigueOf(*player->GetLocalTravelerData(fox)).currFatigue; }
};

} // namespace

TEST_F(SeasonsTest, AJourneyTiresAndPaysOnce) {
    ASSERT_TRUE(explorations().IsEventPlaying());
    send(place(1));
    send(place(1));
    // The second send must have no effect while the fox is away, so the fatigue is that of one
    // journey and not of two.
    EXPECT_EQ(fatigue(), place(1).place_fatigue);
    EXPECT_TRUE(explorations().GetReward(place(1).id).empty()) << "they are still away";
    clocks().skip(place(1).place_time + 1);
    auto finds = explorations().GetReward(place(1).id);
    ASSERT_EQ(finds.size(), 2u);
    // The second find is the tokens, as the next check shows: the balance, empty until now, equals
    // its count.
    EXPECT_EQ(finds[1].RewardCount, 8 * finds[0].RewardCount);
    EXPECT_EQ(money().GetToken(), finds[1].RewardCount);
    EXPECT_FALSE(ExplorationFactory::IsTravelerExploration(fox));
    EXPECT_TRUE(explorations().GetReward(place(1).id).empty());

    send(place(3));
    clocks().skip(day);
    EXPECT_EQ(explorations().GetReward(place(3).id).size(), 2u) << "they come home after the season, too";
    send(place(1));
    EXPECT_FALSE(player->IsExploration(place(1).id)) << "but nobody sets out any more";
}

TEST_F(SeasonsTest, WhoFindsMoreBringsMoreHome) {
    constexpr int marlow = 10008, journeys = 300;
    // Six hundred journeys follow one another below, so the one-day season of the fixture is
    // replaced by one that outlasts them.
    startSeason(map, now() - 60, now() + 1000 * day, now() + 1001 * day);
    player->SaveLocalTravelerData(marlow, *CSVDataManager::Instance().GetTravelerData(marlow));
    auto find = [&] {
        int found = 0;
        for (int journey = 0; journey < journeys; journey++) {
            // The same traveler goes again and again, which works because the claim two lines
            // below brings him home before the next departure.
            explorations().StartExploration({player->GetLocalTravelerData(marlow)}, place(1));
            clocks().skip(place(1).place_time + 1);
            found += explorations().GetReward(place(1).id).at(0).RewardCount;
        }
        return found;
    };
    const int usual = find();
    auto skill = std::make_shared<SkillElement>();
    skill->effectType = DefsValue::E_SkillEffectType::GetExplorationBonusItem;
    skill->effectValue = CSVDataManager::Instance().GetVipTravelerLevelData(marlow, 1)->effect_value;
    SkillController::Instance()->AddSkillEffect(skill);
    // The sum over 300 journeys is compared because the bonus on one small find is less than a
    // whole item. If it were cut off each time, both sums would be about equal; a usual sum of
    // 1000 has to become more than 1050.
    EXPECT_GT(find(), 1.05 * usual) << "whole numbers don't swallow it";
}

TEST_F(SeasonsTest, ATravelerRestsAPointAtATime) {
    struct Case {
        int fatigue;
        double ago;
        int left;
        double since;
    };
    // One point goes per 600 seconds, and the rest of the time is kept. 1250 seconds are two
    // points and 50 seconds, so 5 becomes 3; a fatigue of 2 stops at 0; 599 seconds take nothing
    // and stay on the clock.
    for (auto [tired, ago, left, since] : {Case{5, 1250, 3, 50}, {2, 1250, 0, 0}, {1, 599, 1, 599}}) {
        ExplorationFactory::FatigueData data{fox, 600, tired, Events::now() - ago};
        ExplorationFactory::CaculateFatigue(data);
        EXPECT_EQ(data.currFatigue, left) << tired;
        if (left) EXPECT_NEAR(Events::now() - data.lastChargeTime, since, 1) << tired;
    }
    // The 250 seconds already rested are less than one interval, so they must be carried into the
    // stored traveler instead of starting again from now.
    ExplorationFactory::MinusFatigueData({fox, 600, 25, Events::now() - 250}, true);
    EXPECT_EQ(fatigue(), 5);
    EXPECT_NEAR(Events::now() - player->GettLocalTravelerExplorationData(fox)->lastFatigueTime, 250, 1);
}

TEST_F(SeasonsTest, TheShopSellsWhatIsUnlockedAndPaidFor) {
    // Offer 1 can be bought twice. Offer 2 waits for two trades of offer 1, offer 3 for an id that
    // has no row, offer 4 for one finished journey, and offer 5 sells an item that is given by
    // hand below.
    GivenRows<TokenShop::Offer> rows(
        "id,event_id,order,local_unlock_cond,unlock_cond_type,unlock_cond_subtype,unlock_cond_value,trade_limit,"
        "trade_fee,reward_type,reward_id,reward_value\n"
        "1,31,1,0,None,0,0,2,10,Ruby,0,5\n"
        "2,31,2,x,RewardComplete,1,2,1,10,Ruby,0,5\n"
        "3,31,3,x,RewardComplete,77,2,1,10,Ruby,0,5\n"
        "4,31,4,x,ExplorationComplete,0,1,1,10,Ruby,0,5\n"
        "5,31,5,0,None,0,0,1,10,Item,30035,1\n");
    // Looks the offer up anew at each call, because the order of the list changes when something
    // sells out. The reference is to the row the list points at, not to the list, which ends with
    // the call. The id must exist.
    auto offer = [](int id) -> const TokenShop::Offer& {
        auto offers = TokenShop::offersOf(map);
        return **std::ranges::find(offers, id, &TokenShop::Offer::id);
    };
    money().AddToken(9, true);
    EXPECT_FALSE(TokenShop::trade(offer(1)));
    // Now there are 30 tokens. Offer 2 is refused although it could be paid, so its condition is
    // what stops it. The two trades of offer 1 then leave exactly 10, the fee of any other offer
    // here.
    money().AddToken(21, true);
    EXPECT_FALSE(TokenShop::trade(offer(2)));
    EXPECT_TRUE(TokenShop::trade(offer(1)));
    EXPECT_TRUE(TokenShop::trade(offer(1)));
    EXPECT_FALSE(TokenShop::trade(offer(1))) << "sold out";
    // What is sold out moves behind the offers that can still be bought.
    EXPECT_EQ(TokenShop::offersOf(map).back()->id, 1);
    EXPECT_TRUE(TokenShop::canTrade(offer(2)));
    EXPECT_TRUE(TokenShop::canTrade(offer(3))) << "of an offer that isn't there";
    EXPECT_FALSE(TokenShop::canTrade(offer(4)));
    EXPECT_TRUE(TokenShop::canTrade(offer(5)));
    inventory().AddItem(30035, 1, false);
    EXPECT_FALSE(TokenShop::canTrade(offer(5))) << "a letter to him waits already";
    send(place(1));
    clocks().skip(place(1).place_time + 1);
    explorations().GetReward(place(1).id);
    EXPECT_TRUE(TokenShop::canTrade(offer(4)));
}

TEST_F(SeasonsTest, APieceIsCertainAfterSoManyBoxes) {
    // Apart from the common rate all rates are 0, so a piece has to come from epic_fixed_count:
    // three boxes without one, then a certain one.
    GivenRows<CSVData::PersonalEventBoxData> boxes(
        "id,data_id,open_type,open_fee_count,common_box_rate,uncommon_box_rate,rare_box_rate,epic_box_rate,"
        "epic_fixed_count,oneday_limit\n"
        "1,2,Ads,0,1,0,0,0,0,3\n2,2,Ruby,1,1,0,0,0,3,0\n3,2,RainbowCoin,1,1,0,0,0,3,0\n");
    PersonalEventController& puzzles = *PersonalEventController::Instance();
    puzzles.SetPersonalEventInfo(1, 1, 1);
    auto pieces = [&](Event_Box_Open_Type type) {
        std::string drawn;
        // A reward that carries a beforeChangeId counts as a piece too, whatever type it has now.
        for (auto& reward : puzzles.OpenEventBox(type, 9))
            drawn += reward.rewardType == Event_Reward_Type::PuzzlePiece || reward.beforeChangeId > 0 ? 'P' : '.';
        return drawn;
    };
    EXPECT_EQ(pieces(Event_Box_Open_Type::Ruby), "...P...P.");
    EXPECT_EQ(pieces(Event_Box_Open_Type::RainbowCoin), "P...P...P");
}
