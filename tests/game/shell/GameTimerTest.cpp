#include "game/framework/time/GameTimer.h"

#include "engine/app/App.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/net/WASServerClient.h"
#include "game/state/LocalUserInfo.h"

#include <gtest/gtest.h>

namespace {

constexpr double hour = 60 * 60, day = 24 * hour;
constexpr double noon = 1772712000; // of 5 March 2026

class GameTimerTest : public ::testing::Test {
protected:
    Object& world = Object::make("world");
    GameTimer& timer = world.add<GameTimer>();
    LocalUserInfo& player = world.add<LocalUserInfo>();
    GamePlayManager& game = world.add<GamePlayManager>();
    DataObject::User& user = player.User;

    ~GameTimerTest() override {
        world.destroyNow();
        WASServerClient::Instance().object().destroyNow(); // whom the game loop has asked; it would go on logging in
    }

    void pass(double seconds) {
        clocks().skip(seconds);
        runFrame(0.01f, Drawing::Off);
    }
};

} // namespace

TEST_F(GameTimerTest, FollowsTheServerThroughSleep) {
    timer.StartServerTime("2026-03-05 12:00:00");
    EXPECT_TRUE(timer.IsSyncTimeServer());
    EXPECT_NEAR(timer.CurrentTime(), noon, 1);
    pass(50 * day);
    EXPECT_NEAR(timer.CurrentTime(), noon + 50 * day, 1);
    EXPECT_EQ(timer.StartCurrentDayTime(), noon - 12 * hour + 50 * day);
    EXPECT_TRUE(timer.IsCompareToday(noon + 50 * day + 11.9 * hour));
    EXPECT_FALSE(timer.IsCompareToday(noon + 50 * day + 12 * hour));

    timer.StartServerTime("half past three");
    EXPECT_NEAR(timer.CurrentTime(), noon + 50 * day, 1);
}

TEST_F(GameTimerTest, TheFirstLoginOfADayClearsWhatCountsForOneDay) {
    user.oneDayPopupList = {"banner"};
    EXPECT_FALSE(timer.CheckNewDay()) << "nobody knows the time yet";

    timer.StartServerTime("2026-03-05 12:00:00");
    EXPECT_TRUE(timer.CheckNewDay());
    EXPECT_TRUE(player.IsNewDayAttendance);
    EXPECT_TRUE(user.oneDayPopupList.empty());

    user.oneDayPopupList = {"banner"};
    timer.StartServerTime("2026-03-05 23:59:59");
    EXPECT_FALSE(timer.CheckNewDay());
    EXPECT_EQ(user.oneDayPopupList.size(), 1u);
    EXPECT_NEAR(timer.RemainNextDay(), 1, 0.5);
}

TEST_F(GameTimerTest, EachMidnightBeginsOneDayWhileTheGameIsPlayed) {
    user.firstLoginTime = noon - day;
    timer.StartServerTime("2026-03-05 12:00:00");
    timer.CheckNewDay();
    EXPECT_EQ(user.checkRetention, 1);
    player.IsNewDayAttendance = false;

    pass(13 * hour);
    EXPECT_FALSE(player.IsNewDayAttendance) << "the days wait for the game";
    game.StartGame();
    pass(0);
    EXPECT_TRUE(player.IsNewDayAttendance);
    EXPECT_EQ(user.lastAttendanceTime, noon + 12 * hour);
    EXPECT_EQ(user.checkRetention, 2);
    EXPECT_NEAR(timer.RemainNextDay(), 23 * hour, 1);

    player.IsNewDayAttendance = false;
    pass(0);
    EXPECT_FALSE(player.IsNewDayAttendance) << "once a day";

    pass(3 * day);
    pass(0);
    pass(0);
    EXPECT_NEAR(timer.RemainNextDay(), 23 * hour, 1);
    EXPECT_EQ(user.lastAttendanceTime, noon + 12 * hour + 3 * day);
}

TEST_F(GameTimerTest, TellsDatesOfNowAndOfTheLastAnswer) {
    user.firstLoginTime = noon - 2.9 * day;
    timer.StartServerTime("3/5/2026 12:00:00 PM");
    pass(13 * hour);
    EXPECT_EQ(timer.GetCurrentDateTime(), utcDate(noon));
    EXPECT_EQ(timer.GetRetentionDay(), 2);
    EXPECT_EQ(timer.TodayDateTime(), (Date{2026, 3, 6, 0, 0, 0, 5}));
    EXPECT_EQ(timer.GetCurrentRealDateTime().hour, 1);
    EXPECT_LT(timer.GetCurrentRealDateTime(), GameTimer::ParserDateTime(noon + 27 * day));
}
