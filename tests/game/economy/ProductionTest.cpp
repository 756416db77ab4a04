/*
 * Covers the timing of production and what hearts and tokens are worth. A ProductUnit is driven by
 * hand: Execute(seconds) moves it on and answers with an Outcome. Boosts and the token event
 * follow the clock instead, so the tests skip time and then call Execute to let the handlers take
 * notice.
 */
#include "game/data/tables/EventSeasonData.h"
#include "game/economy/Formulas.h"
#include "tests/game/economy/EconomyTest.h"

using ProductionTest = EconomyTest;
using Outcome = ProductUnit::Outcome;

TEST_F(ProductionTest, AUnitWorksShowsAndGivesUp) {
    ProductUnit unit;
    unit.terms = {.productTerm = 10, .productRate = 100, .livingTime = 60};
    unit.SetWait();
    // The wait lasts about three seconds: 2.9 are too few, 2.9 + 0.2 = 3.1 are enough.
    EXPECT_EQ(unit.Execute(2.9f), Outcome::Nothing);
    EXPECT_EQ(unit.Execute(0.2f), Outcome::NeedsTarget);

    Object& traveler = Object::make("traveler", &world);
    unit.SetReadyProduct(&traveler);
    // Seconds add up over the calls: 9 + 1 meets the term of 10, then 59 + 1 meets the living time
    // of 60. Meeting a limit exactly is enough.
    for (auto [seconds, outcome] : {std::pair{9.f, Outcome::Nothing},
                                    {1.f, Outcome::Produced},
                                    {59.f, Outcome::Nothing},
                                    {1.f, Outcome::Expired}})
        EXPECT_EQ(unit.Execute(seconds), outcome);

    unit.SetReadyProduct(&traveler);
    EXPECT_EQ(unit.Execute(10), Outcome::Produced);
    traveler.hide();
    EXPECT_EQ(unit.Execute(0.1f), Outcome::Expired) << "nothing hangs where one has gone to rest";

    traveler.show();
    unit.SetReadyProduct(&traveler);
    // The unit still refers to the traveler here. It has to notice that the object is gone and ask
    // for another target.
    traveler.destroyNow();
    EXPECT_EQ(unit.Execute(10), Outcome::NeedsTarget) << "nothing appears over one who has left";
}

TEST_F(ProductionTest, ARollWinsUpToTheRateItself) {
    ProductUnit unit;
    // A roll equal to the rate still wins, which adds one percent: 0 gives 1 and 60 gives 61.
    for (auto [rate, percent] : {std::pair{0, 1}, {60, 61}}) {
        unit.terms.productRate = rate;
        int produced = 0;
        for (int i = 0; i < 100'000; i++) {
            unit.SetReadyProduct(&world);
            produced += unit.Execute(1) == Outcome::Produced;
        }
        // Over 100,000 rolls the standard deviation at 61 percent is about 0.15 points, so 0.6
        // leaves room for chance but not for being a whole percent off.
        EXPECT_NEAR(produced / 1000.0, percent, 0.6);
    }
}

TEST_F(ProductionTest, WhatAHeartIsWorth) {
    // 10^40 is more than a float can hold, so the factor can't be applied in floats; 2.5 then
    // counts as 2.
    const BigInteger beyondSingles = BigInteger(10).power(40);
    EXPECT_EQ(Formulas::collectedHearts(100, 1, 2.5f, 1), 100);
    // The 2.5 in third place matters once the second argument is above 1: 100 * 2 * 2.5 = 500,
    // while the line before stays at 100.
    EXPECT_EQ(Formulas::collectedHearts(100, 2, 2.5f, 1), 500);
    EXPECT_EQ(Formulas::collectedHearts(100, 1, 1, 2.5f), 250);
    EXPECT_EQ(Formulas::collectedHearts(beyondSingles, 1, 1, 2.5f), beyondSingles * 2);
}

TEST_F(ProductionTest, ABoostDoublesAddsUpAndOutlastsARestart) {
    money.CalcBaseHeartProduct();
    money.HeartBoosting.StartBoosting(100);
    // Adds to the first boost rather than replacing it: 700 seconds in all.
    money.HeartBoosting.StartBoosting(600);
    money.AcquireHeart(1, nullptr, 1);
    EXPECT_EQ(money.GetTotalHeart(), 20);

    clocks().skip(690);
    // A new handler knows nothing but what was saved, and has to find the boost with 10 of its 700
    // seconds left.
    HeartBoostingHandler afterRestart;
    afterRestart.UpdatePlayMode(GamePlayMode::Normal);
    afterRestart.Execute();
    EXPECT_TRUE(afterRestart.IsBoosting());

    clocks().skip(11);
    money.HeartBoosting.Execute();
    money.AcquireHeart(1, nullptr, 1);
    EXPECT_EQ(money.GetTotalHeart(), 30);
}

TEST_F(ProductionTest, AnAdBoostsTokensAndIsOfferedAgainAfterAWhile) {
    money.AcquireToken(1, nullptr, 3);
    money.TokenBoosting.StartAdBoosting(60);
    money.AcquireToken(1, nullptr, 3);
    EXPECT_EQ(money.GetToken(), 3 + 6);

    // After 61 seconds the boost of 60 is over but the ad is still held back; at 61 + 540 = 601 it
    // may be offered again. IsAdBoosting tells of that wait, not of the boost.
    for (auto [seconds, adWaits] : {std::pair{61, true}, {540, false}}) {
        clocks().skip(seconds);
        money.TokenBoosting.Execute();
        EXPECT_FALSE(money.TokenBoosting.IsBoosting());
        EXPECT_EQ(money.TokenBoosting.IsAdBoosting(), adWaits);
    }
}

TEST_F(ProductionTest, TheTokenEventIsSetUpForItsSeasonAndEndsWithItsShop) {
    constexpr int event = 30, token = 91001;
    // The event ends on March 6 and its shop on March 8. For two skips of two days to land between
    // these dates and then past both, the fixture's clock has to start on March 4 or 5.
    GivenRows<CSVData::EventSeasonData> seasons("event_id,event_start_time,event_end_time,shop_end_time\n"
                                                "30,3/1/2026 0:00Z,3/6/2026 0:00Z,3/8/2026 0:00Z\n");
    TokenProductFactory& tokens = money.TokenFactory;
    tokens.InitEventSetting(event, event + 1);
    EXPECT_FALSE(tokens.IsEventShop());
    tokens.InitEventSetting(event, event);
    EXPECT_TRUE(tokens.IsEventPlaying());
    EXPECT_EQ(player.User.tokenEventID, event);

    for (bool isShopOpen : {true, false}) {
        clocks().skip(2 * GameTimer::ONE_DAY);
        tokens.Execute(0);
        EXPECT_FALSE(tokens.IsEventPlaying());
        EXPECT_EQ(tokens.IsEventShop(), isShopOpen);
        EXPECT_EQ(bool(money.GetTokenIcon()), isShopOpen);
        EXPECT_EQ(tokens.currTokenItemID, token);
    }
}
