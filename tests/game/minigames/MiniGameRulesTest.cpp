/*
 * Checks the rules behind the mini games without playing them: when a game opens, how many plays a
 * day leaves, what the coin pass gives, and how scores turn into coins. The first tests replace
 * table rows with small ones of their own, then change the player's state, the clock or the
 * messages and ask the controller or the pass again. The later ones call the plain calculations
 * directly with values at the edges of their ranges.
 */
#include "game/data/tables/MiniGameData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/minigames/CoinPass.h"
#include "game/minigames/CoinTiers.h"
#include "game/minigames/FishingGauge.h"
#include "game/minigames/MiniGameController.h"
#include "game/minigames/StarWave.h"
#include "tests/game/travelers/RosterTest.h"

namespace {

class MiniGameRulesTest : public RosterTest {
protected:
    MiniGameRulesTest() {
        if (!GamePlayManager::CheckInstance()) world.add<GamePlayManager>();
        start();
    }

    MiniGameController& games = world.add<MiniGameController>();
    const CSVData::MiniGameConstantData& rules = CSVDataManager::Instance().MiniGameConstantData();
};

} // namespace

TEST_F(MiniGameRulesTest, GamesOpenByTheirConditionAndPlaysReturnWithTheDay) {
    using enum MiniGame_Type;
    GivenRows<CSVData::MiniGameData> rows("id,gametype,open_condition,open_condition_value,oneday_play_limit\n"
                                          "1,Fish,Area_Open,4,1\n2,Pudding,Traveler,10002,3\n"
                                          "3,InTheDark,Area_Open,5,3\n4,CardMatch,LandMark_Open,1,3\n");
    // Before Init() not even the game whose condition is met can be played.
    EXPECT_FALSE(games.IsAnyMiniGameCanPlay());
    games.Init();
    EXPECT_EQ(games.GetMiniGameRemainPlayCount(Fish), 1);
    // A locked game answers -1, which keeps it apart from an open one whose plays are used up and
    // which answers 0.
    for (auto locked : {Pudding, InTheDark, CardMatch}) EXPECT_EQ(games.GetMiniGameRemainPlayCount(locked), -1);

    EXPECT_EQ(MiniGameController::SpendPlay(Fish), 0);
    // The first BeginDay() starts a day and gives the play back. Inside the loop the same call on
    // the same day gives nothing, and only after 86400 seconds does the play return.
    games.BeginDay();
    for (int again = 0; again < 2; again++) {
        EXPECT_EQ(games.GetMiniGameRemainPlayCount(Fish), 1);
        EXPECT_EQ(MiniGameController::SpendPlay(Fish), 0);
        games.BeginDay();
        EXPECT_FALSE(games.IsAnyMiniGameCanPlay()) << "once a day";
        clocks().skip(86400);
        games.BeginDay();
    }
}

TEST_F(MiniGameRulesTest, ANewPlaceOrGuestOpensItsGameAtOnce) {
    using enum MiniGame_Type;
    GivenRows<CSVData::MiniGameData> rows("id,gametype,open_condition,open_condition_value,oneday_play_limit\n"
                                          "1,Fish,Area_Open,9,2\n2,Pudding,Traveler,10002,3\n");
    wait(0.1f);
    // With false the message must not open the game, though it names the right area. Init() is not
    // called in this test, so the messages alone do the opening.
    MessageSender::Instance().TravelObjectAppear(9, false);
    wait(0.1f);
    EXPECT_FALSE(games.IsMiniGameOpen(Fish));
    MessageSender::Instance().TravelObjectAppear(9, true);
    MessageSender::Instance().TravelerInvite(10002, true);
    wait(0.1f);
    EXPECT_EQ(games.GetMiniGameRemainPlayCount(Fish), 2);
    EXPECT_EQ(games.GetMiniGameRemainPlayCount(Pudding), 3);
}

TEST_F(MiniGameRulesTest, AStepOfThePassIsGivenOnceInAPeriod) {
    GivenRows<CoinPass::Step> rows("id,slot_idx,need_point,reward_type,reward_id,reward_amount\n"
                                   "1,0,10,Item,10016,2\n2,1,30,Item,99999,1\n3,2,50,Ruby,0,5\n");
    // Steps are looked up by slot, which counts from 0, and not by id: step(0) is the row with id
    // 1.
    auto step = [](int slot) -> CoinPass::Step& {
        return *CSVDataManager::Instance().GetMiniGamePassRewardDataBySlotIdx(slot);
    };
    // 35 coins reach the steps at 10 and 30 but not the one at 50.
    items.AddItem(10019, 35, true);
    EXPECT_EQ(CoinPass::total(), 35);
    EXPECT_TRUE(CoinPass::renew());
    EXPECT_EQ(CoinPass::reachedCount(), 2) << "coins from before the first period count";
    EXPECT_TRUE(CoinPass::claim(step(0)));
    EXPECT_FALSE(CoinPass::claim(step(0)));
    EXPECT_EQ(items.GetItemCount(10016), 2);
    // A claim that cannot be paid out must leave the step unclaimed.
    EXPECT_FALSE(CoinPass::claim(step(1))) << "there is no such item";
    EXPECT_FALSE(CoinPass::isClaimed(step(1)));
    EXPECT_FALSE(CoinPass::claim(step(2))) << "too few coins";

    EXPECT_FALSE(CoinPass::renew());
    items.AddItem(10019, 15, true);
    EXPECT_EQ(CoinPass::total(), 50);
    // The total was last asked at 50, so these 4 coins are not yet counted when the period ends.
    // They must go to the new period and make 4 there, not 54.
    items.AddItem(10019, 4, true);
    player.MiniGame.endTime = now();
    // At 50 coins the ruby step was reached but not claimed; comparing with this number shows that
    // renewing does not pay it out.
    const int rubies = money.GetTotalRuby();
    games.Init(); // the game starts again before the player looks
    EXPECT_TRUE(CoinPass::renew());
    EXPECT_EQ(money.GetTotalRuby(), rubies) << "what was reached and not collected is gone";
    EXPECT_EQ(items.GetItemCount(10016), 2);
    EXPECT_EQ(CoinPass::total(), 4) << "the last coins count for the new period";
    EXPECT_FALSE(CoinPass::isClaimed(step(0)));
}

TEST_F(MiniGameRulesTest, ScoresAreWorthTheirTiers) {
    CSVData::MiniGameConstantData odd = rules;
    // 100 does not divide evenly by three, which tests the rounding: 33 points are still below the
    // first third and pay nothing, 34 pay 2, and 67 pay 3.
    odd.fishing_gauge_total_score = 100;
    odd.shootingstar_max_score_star_count = 35;
    const std::pair<CoinTiers, std::vector<CoinTiers::Tier>> cases[] = {
        {CoinTiers::ofFishing(odd), {{0, 0}, {33, 0}, {34, 2}, {66, 2}, {67, 3}, {120, 5}}},
        {CoinTiers::ofCards(odd), {{0, 0}, {2, 2}, {3, 3}, {8, 5}, {11, 7}, {12, 8}}},
        {CoinTiers::ofStars(odd), {{0, 0}, {9, 3}, {10, 6}, {34, 12}, {35, 18}, {41, 18}}}};
    for (const auto& [tiers, worth] : cases)
        for (auto [score, coins] : worth) EXPECT_EQ(tiers.coinsOf(score), coins) << score;
}

TEST_F(MiniGameRulesTest, ABoundOfTheGaugeBelongsToTheZoneOnItsRight) {
    // The four bounds make five zones with the grades 1, 2, 3, 2, 1. A place exactly on a bound
    // takes the grade that begins there: 0.09 gives 1, but 0.1 gives 2.
    FishingGauge gauge{.bounds = {0.1f, 0.3f, 0.5f, 0.7f}};
    for (auto [place, grade] : {std::pair{0.09f, 1}, {0.1f, 2}, {0.3f, 3}, {0.5f, 2}, {0.7f, 1}})
        EXPECT_EQ(gauge.gradeAt(place), grade) << place;
}

TEST_F(MiniGameRulesTest, StarsKeepTheirLastPace) {
    // So late a moment lies past the speeding up, and the values must stop at their end settings
    // instead of running beyond them.
    StarWave late = StarWave::at(1000, rules);
    EXPECT_FLOAT_EQ(late.interval, rules.shootingstar_end_make_time);
    EXPECT_FLOAT_EQ(late.speed, float(rules.shootingstar_end_speed));
    EXPECT_FLOAT_EQ(late.trash, float(rules.shootingstar_end_trash_rate));
}
