/*
 * Checks how currencies saved as text are read, spent and shown. start() fills LocalUserInfo and
 * then calls Init, in that order because Init reads the balances from there; a test may call it
 * again to begin with new ones. Spending through DefsFunc reaches the same balances as the
 * controller.
 */
#include "game/economy/MoneyDataController.h"

#include "game/framework/MessageSender.h"
#include "game/rewards/Money.h"
#include "game/state/LocalUserInfo.h"

#include <gtest/gtest.h>

using DefsValue::E_MoneyType;

namespace {

class MoneyTest : public testing::Test {
protected:
    Object& world = Object::make("world");
    LocalUserInfo& saved = world.add<LocalUserInfo>();
    MoneyDataController& money = world.add<MoneyDataController>();

    ~MoneyTest() override { world.destroyNow(); }

    void start(const DataObject::User& user, const DataObject::UserMoney& own = {}) {
        saved.User = user;
        saved.UserMoney = own;
        money.Init();
    }
};

} // namespace

TEST_F(MoneyTest, FreeOnesAreSpentFirst) {
    struct Case {
        const char *free, *paid;
        int price;
        const char *freeLeft, *paidLeft;
    };
    // A price of 10 takes the 4 free ones and 6 of the 20 paid, leaving 14. With 4 and 3 it
    // exceeds both, and they stop at 0 instead of going negative.
    for (const Case& c : {Case{"4", "20", 10, "0", "14"}, Case{"4", "3", 10, "0", "0"}, Case{"10", "2", 5, "5", "2"}}) {
        start({.inappCash = c.paid, .freeCash = c.free});
        money.UseRuby(c.price, true);
        EXPECT_EQ(saved.User.freeCash, c.freeLeft);
        EXPECT_EQ(saved.User.inappCash, c.paidLeft);
    }
}

TEST_F(MoneyTest, WhatIsNotShownYetCantBeSpent) {
    start({.gold = "100"});
    // The false leaves the new 50 out of the displayed amount, and that amount decides what can be
    // afforded.
    money.AddGold(50, false);
    EXPECT_EQ(money.GetTotalLocalGold(), 150);
    EXPECT_FALSE(DefsFunc::IsMoneyValue(E_MoneyType::Gold, 101));
    EXPECT_TRUE(DefsFunc::IsMoneyValue(E_MoneyType::Gold, 100));
    money.SetDisplayGold(150);
    EXPECT_TRUE(DefsFunc::IsMoneyValue(E_MoneyType::Gold, 150));
    // A price above the balance isn't refused here but empties it, so whoever needs a refusal has
    // to ask IsMoneyValue first.
    DefsFunc::UseMoneyValue(E_MoneyType::Gold, 1000);
    EXPECT_EQ(money.GetTotalLocalGold(), 0);
}

TEST_F(MoneyTest, DamagedSavesAreNoDebt) {
    // Malformed, negative and empty texts count as 0, while the valid rainbowCoin beside them is
    // still read.
    start({.gold = "12x", .inappCash = "-5", .freeCash = "-3"}, {.inappDia = "", .freeDia = "-1", .rainbowCoin = "7"});
    EXPECT_EQ(money.GetTotalLocalGold(), 0);
    EXPECT_EQ(money.GetTotalRuby(), 0);
    EXPECT_EQ(money.GetTotalDia(), 0);
    EXPECT_EQ(money.GetRainbowCoin(), 7);
    EXPECT_FALSE(DefsFunc::IsMoneyValue(E_MoneyType::Free, 0));
    // Both amounts are far beyond a 32-bit int; the total must not come out negative.
    start({.inappCash = "99999999999999", .freeCash = "99999999999999"});
    EXPECT_GT(money.GetTotalRuby(), 0);
}

TEST_F(MoneyTest, IconsThatLandLateShowNoMoreThanIsThere) {
    start({.gold = "100"});
    money.AddGold(50, false);
    // Shows all 150 at once. The message for the same 50 comes afterwards and must not raise it to
    // 200.
    money.ForceUpdateRealMoney();
    MessageSender::Instance().UpdateGold(50);
    EXPECT_EQ(money.GetTotalGold(), 150);
}
