/*
 * Checks the clock that is set by the server's time and the start of a new day that depends on it.
 * Tests give the timer a server time, move the device's clock with pass(), and read the timer, the
 * user data and a listener that counts its days. A day begins in a frame while the game is played,
 * so the clock alone isn't enough.
 */
#include "game/framework/time/GameTimer.h"

#include "engine/app/App.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/IGameNewDay.h"
#include "game/state/LocalUserInfo.h"

#include <gtest/gtest.h>

namespace {

constexpr double hour = 60 * 60, day = 24 * hour;
constexpr double noon = 1772712000; // of 5 March 2026

struct Listener : Component, IGameNewDay {
    FIELDS(Listener)
    int days = 0;
    void BeginDay() override { days++; }
};
COMPONENT(Listener)

class GameTimerTest : public ::testing::Test {
protected:
    Object& world = Object::make("world");
    GameTimer& timer = world.add<GameTimer>();
    LocalUserInfo& player = world.add<LocalUserInfo>();
    GamePlayManager& game = world.add<GamePlayManager>();
    DataObject::User& user = player.User;

    // Skips the time in one leap, as when the device sleeps, then plays one frame; pass(0) is just
    // that frame.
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
    // Noon plus 12 hours is midnight and belongs to the next day already, while 11.9 hours is
    // 23:54 of the same.
    EXPECT_FALSE(timer.IsCompareToday(noon + 50 * day + 12 * hour));

    timer.StartServerTime("half past three");
    // A text that is no date leaves the time as it was.
    EXPECT_NEAR(timer.CurrentTime(), noon + 50 * day, 1);
}

TEST_F(GameTimerTest, EachDayBeginsOnceWhileTheGameIsPlayed) {
    Listener& feature = world.add<Listener>();
    game.AddRegistRoutine(&feature);
    user.firstLoginTime = noon - day;
    user.oneDayPopupList = {"banner"};
    game.StartGame();
    pass(0);
    EXPECT_EQ(feature.days, 0) << "nobody knows the time yet";

    timer.StartServerTime("2026-03-05 12:00:00");
    for (int frame = 0; frame < 3; frame++) pass(0);
    EXPECT_EQ(feature.days, 1);
    EXPECT_TRUE(user.oneDayPopupList.empty());
    EXPECT_EQ(user.checkRetention, 1);
    EXPECT_NEAR(timer.RemainNextDay(), 12 * hour, 1);

    user.oneDayPopupList = {"banner"};
    timer.StopSyncServerTime(); // the game starts over
    timer.StartServerTime("2026-03-05 23:00:00");
    pass(0);
    // A restart tells the listeners again, but the user's own list for the day is emptied by a new
    // date alone.
    EXPECT_EQ(feature.days, 2) << "others are there to be told";
    EXPECT_EQ(user.oneDayPopupList.size(), 1u) << "it is still the same day";

    game.EndGame();
    pass(2 * hour);
    EXPECT_EQ(feature.days, 2) << "the day waits for the game";
    game.StartGame();
    pass(0);
    EXPECT_EQ(feature.days, 3);
    EXPECT_TRUE(user.oneDayPopupList.empty());
    EXPECT_EQ(user.lastAttendanceTime, noon + 12 * hour);
    // Counted by date: from noon on 4 March to 01:00 on 6 March is 37 hours, yet it makes 2.
    EXPECT_EQ(user.checkRetention, 2);
    pass(3 * day);
    pass(0);
    EXPECT_EQ(feature.days, 4) << "nobody played on those in between";
}

TEST_F(GameTimerTest, TellsDatesOfNowAndOfTheLastAnswer) {
    timer.StartServerTime("3/5/2026 12:00:00 PM");
    pass(13 * hour);
    // Stays at the server's last answer, noon, though 13 hours have gone by; the two below move on
    // to 6 March.
    EXPECT_EQ(timer.GetCurrentDateTime(), utcDate(noon));
    EXPECT_EQ(timer.TodayDateTime(), (Date{2026, 3, 6, 0, 0, 0}));
    EXPECT_EQ(timer.GetCurrentRealDateTime().hour, 1);
    // 27 days after 5 March is 1 April, so the month must weigh more than the day.
    EXPECT_LT(timer.GetCurrentRealDateTime(), GameTimer::ParserDateTime(noon + 27 * day));
}
