/*
 * Checks the prices and offline earnings of factory event 28 and then plays a fortnight of it. The
 * first tests pin the formulas to fixed numbers. The simulation earns in steps of ten seconds,
 * buys upgrades with the money and adds all earnings to a total that is never spent, and this
 * total decides how many prize steps are reached. The level and the total live in the event's
 * record, while money and taps belong to the simulated player.
 */
#include "game/data/tables/EventFactoryConstantData.h"
#include "game/data/tables/EventPassRewardData.h"
#include "game/events/factory/FactoryProduction.h"
#include "tests/game/events/EventsTest.h"

#include <cmath>

class FactoryTest : public EventsTest {
protected:
    static constexpr int id = 28;
    using Record = DataObject::EventTypeFactoryData;

    FactoryTest() { start(id, 14 * 86400); }

    static Record& record() { return *Events::recordOf<Record>(id, Event_Game_Type::Factory); }
    static const CSVData::EventFactoryConstantData& constants() {
        return *Events::tables().GetEventFactoryConstantData(id);
    }
    // Makes a new FactoryProduction for each question, so changes a test has just made to the
    // record are taken into account.
    static BigInteger away(double seconds) {
        return FactoryProduction(id).CalculateTotalOfflineProductPrice(seconds, false).price;
    }
};

TEST_F(FactoryTest, ProductsAreWorthAShareOfAllLevelsBeforeThem) {
    int level = 0;
    // Starts at level 0, the level of a line that has just been opened. Its price of 12 is used
    // again in the test of time away.
    for (int price : {12, 16, 17, 18, 36, 48, 57, 64})
        EXPECT_EQ(FactoryProduction(id).GetSlotProductSalePrice(0, level++), price) << level;
}

TEST_F(FactoryTest, ALevelCostsAllLevelsUpToIt) {
    BigInteger sum;
    for (int level = 1; level <= 2000; level++) {
        // Each level adds 10 plus a power of ten whose exponent is the rounded natural logarithm.
        // Level 1 adds 11, levels 2 to 4 add 20 each and level 5 adds 110, so the sum is 181
        // there.
        sum += BigInteger(10 + std::nearbyint(std::pow(10., std::nearbyint(std::log(level)))));
        ASSERT_EQ(FactoryRules::GetSlotUpgradeNeedPoint(id, 0, level - 1), sum) << level;
    }
}

TEST_F(FactoryTest, RatesAreWholePercentsInSinglePrecision) {
    // As a float, 2 + 0.1f is slightly less than 2.1 and must still count as 210 percent. The
    // result itself is cut, not rounded: half of 99 is 49.
    EXPECT_EQ(FactoryProduction::AtRate(100, 2 + 0.1f), 210);
    EXPECT_EQ(FactoryProduction::AtRate(99, 0.5f), 49);
    EXPECT_EQ(FactoryProduction::AtRate(7, 1), 7);
}

TEST_F(FactoryTest, TimeAwayIsPaidForEachOpenLineAndNeverBelowNothing) {
    // The debuff rate stretches the time that one product takes while the player is away.
    const double seconds = 3600, product = constants().slot1_product_cool_time * constants().offline_debuff_rate;
    const BigInteger plain = away(seconds);
    // Unfinished products aren't paid. If one took 7 seconds, an hour would give 514 and not
    // 514.3, each at the level 0 price of 12.
    EXPECT_EQ(plain, FactoryProduction::AtRate(12 * int(seconds / product), constants().offline_total_reward_rate));

    record().offlineCheerEventSlotIdxList[0] = 1;
    // The cheering ended a second ago, so for short absences it lasted longer than the time being
    // paid. Subtracting it must not lead to negative earnings.
    record().offlineCheerEventEndTimeList[0] = Events::now() - 1;
    for (double passed : {1., 30., seconds}) EXPECT_GE(away(passed), 0) << "cheered for longer than away: " << passed;

    FactoryRules::StartFactoryFeverEvent(id, 0);
    EXPECT_TRUE(FactoryProduction(id).CalculateTotalOfflineProductPrice(seconds, false).hadFever);
    EXPECT_GT(away(seconds), plain);
}

/// Taps a little, watches no ads unless a test says so, and always buys from the newest line first.
class FactoryFortnightTest : public FactoryTest {
protected:
    static constexpr int visits = 28;

    BigInteger money;
    int taps = 0;

    static int levelOf(int slot) { return FactoryRules::GetFactorySlotLevel(id, slot); }
    // The money can be spent, but the total sold just grows, so buying upgrades never costs a
    // prize step.
    void earn(const BigInteger& amount) {
        money += amount;
        FactoryRules::AddFactoryTotalProductSellPrice(id, amount);
    }
    bool buys(int slot, bool isNewest) {
        // A level below 0 means that the line isn't open yet.
        if (levelOf(slot) < 0) return false;
        BigInteger price = FactoryRules::GetSlotUpgradeNeedPoint(id, slot, levelOf(slot));
        // An older line is upgraded only when its price is at most a quarter of the money, so that
        // savings for the newest line aren't used up.
        if (price * (isNewest ? 1 : 4) > money) return false;
        money -= price;
        FactoryRules::UpdateFactorySlot(id, slot, false);
        // An upgrade may bring a line to the level that opens the one after it, so this is checked
        // after each purchase.
        for (int next = 1; next < FactoryRules::factorySlots; next++)
            if (levelOf(next) < 0 && levelOf(next - 1) >= FactoryProduction(id).GetOpenConditionLevel(next))
                FactoryRules::UpdateFactorySlot(id, next, false);
        return true;
    }
    bool buysSomething() {
        bool isNewest = true;
        for (int slot = FactoryRules::factorySlots - 1; slot >= 0; slot--) {
            if (buys(slot, isNewest)) return true;
            // Stays true only while the lines above are closed, so the highest open line is the
            // one treated as newest.
            isNewest &= levelOf(slot) < 0;
        }
        return false;
    }
    void visit(int seconds) {
        constexpr int step = 10;
        // Five taps in six seconds, and each purchase costs one: a visit of 300 seconds allows
        // 250.
        taps = seconds * 5 / 6;
        for (int passed = 0; passed < seconds; passed += step) {
            // Earnings of the step come before its purchases. They are whole numbers: a price of
            // 12 and a cool time of 7 give 120 / 7 = 17 per step.
            for (int slot = 0; slot < FactoryRules::factorySlots; slot++)
                if (levelOf(slot) >= 0)
                    earn(FactoryProduction(id).GetSlotProductSalePrice(slot, levelOf(slot)) * step /
                         int(FactoryProduction(id).GetProductCoolTime(slot)));
            while (taps > 0 && buysSomething()) taps--;
        }
    }
    /// An hour on the first day, and then ten minutes.
    void comeOnceADay(bool watchesAds) {
        visit(3600);
        // Thirteen more days follow the first, each beginning with the pay for a full night away.
        for (int day = 1; day < visits / 2; day++) {
            BigInteger night = away(constants().offline_reward_max_time);
            earn(watchesAds ? FactoryProduction::AtRate(night, constants().offline_ad_reward_rate) : night);
            // With ads the night pays at the higher rate and a lucky event is added each day.
            if (watchesAds) earn(FactoryProduction(id).CalculateLuckyEventGetPrice());
            visit(600);
        }
    }
    static int stepsReached() {
        BigInteger sold = FactoryRules::GetFactoryTotalProductSellPrice(id);
        auto steps = Events::tables().GetEventPassRewardDatas(id);
        return int(std::ranges::count_if(steps, [&](auto* step) { return BigInteger(step->need_point) <= sold; }));
    }
};

TEST_F(FactoryFortnightTest, TwiceADayEachVisitBringsAPrizeAndTheLastOneComesInTheLastDays) {
    const int all = int(Events::tables().GetEventPassRewardDatas(id).size());
    int reached = 0, number = 0;
    // The limit on visits ends the loop even if the last prize is never reached.
    while (reached < all && number < 2 * visits) {
        // Nothing is paid for time away before the first visit.
        if (number++ > 0) earn(away(constants().offline_reward_max_time));
        visit(300);
        EXPECT_GT(stepsReached(), reached) << "visit " << number;
        reached = stepsReached();
    }
    EXPECT_GE(number, 20);
    EXPECT_LE(number, visits);
}

TEST_F(FactoryFortnightTest, WhoComesOnceADayWritesToTheGuest) {
    comeOnceADay(false);
    auto steps = Events::tables().GetEventPassRewardDatas(id);
    auto letter =
        std::ranges::find(steps, Event_Reward_Type::TravelerTicket, &CSVData::EventPassRewardData::reward_type);
    // The letter is the first step that gives a traveler ticket; the comparison is strict, so
    // reaching exactly as many steps as its slot_idx isn't enough.
    EXPECT_GT(stepsReached(), (*letter)->slot_idx);
}

TEST_F(FactoryFortnightTest, WhoComesOnceADayAndWatchesAdsHasTheLastPrizeToo) {
    comeOnceADay(true);
    EXPECT_EQ(stepsReached(), int(Events::tables().GetEventPassRewardDatas(id).size()));
}
