/*
 * Checks the rewards that grow with time. An absence is the span between the saved lastUpdate and
 * the clock, and CheckOfflineReward adds it to the unpaid seconds in the save. Execute runs during
 * play and also adds an absence that had to wait for the server's clock. The tests move lastUpdate
 * or the clock by hand.
 */
#include "game/economy/PhotoMissionController.h"
#include "game/platform/Reminders.h"
#include "tests/game/economy/EconomyTest.h"

#include <algorithm>
#include <climits>

using State = MoneyTimeReward::E_RewardState;

namespace {

class TimeRewardTest : public EconomyTest {
protected:
    MoneyTimeReward_Offline& offline = money.offlineReward;

    TimeRewardTest() {
        player.BaseCamp.envLevel = 1;
        // Makes 400 unpaid seconds too few for a reward and 800 enough.
        constants.offline_reward_min_time = 600;
    }
    // Acts as if the last save was `away` seconds ago and returns the unpaid seconds, which carry
    // over from call to call. A negative value puts that save into the future.
    int unpaidAfter(double away) {
        player.User.lastUpdate = now() - away;
        offline.CheckOfflineReward();
        return player.User.offlineReward;
    }
};

} // namespace

TEST_F(TimeRewardTest, AbsencesAddUpAndEachCountsOnce) {
    EXPECT_EQ(unpaidAfter(400), 400);
    EXPECT_EQ(offline.RewardState(), State::None);
    // lastUpdate isn't set anew, so this check meets the same absence again and must not add it
    // twice.
    offline.CheckOfflineReward();
    EXPECT_EQ(unpaidAfter(-5000), 400) << "a clock that went back takes nothing";
    EXPECT_EQ(unpaidAfter(400), 800);
    EXPECT_EQ(offline.RewardState(), State::RewardAble);
    // 10^10 seconds don't fit an int, so the sum stops at INT_MAX; the time that is paid has its
    // own, lower cap.
    EXPECT_EQ(unpaidAfter(1e10), INT_MAX);
    EXPECT_EQ(offline.CurrentOfflineTime(), constants.offline_reward_max_time);
}

TEST_F(TimeRewardTest, AnAbsenceWaitsForTheServersClock) {
    offline.Execute();
    GameTimer::Instance().StopSyncServerTime();
    EXPECT_EQ(unpaidAfter(700), 0);
    offline.Execute();
    GameTimer::Instance().StartServerTime("2026-03-05 12:00:00");
    player.User.lastUpdate = now(); // as the upload after a login does
    // The 700 seconds must come from what was noted while the clock was missing, for lastUpdate
    // now equals the present and would give 0.
    offline.Execute();
    EXPECT_EQ(player.User.offlineReward, 700);
}

TEST_F(TimeRewardTest, PlayIsNoAbsenceAndNorIsTheTimeBeforeTheCamp) {
    offline.Execute();
    // These seconds lie between two calls of Execute and so count as played.
    clocks().skip(200);
    offline.Execute();
    offline.CheckOfflineReward();
    EXPECT_EQ(player.User.offlineReward, 0);
    player.BaseCamp.envLevel = 0;
    EXPECT_EQ(unpaidAfter(5000), 0);
}

TEST_F(TimeRewardTest, NewcomersAreRemindedOfAFullPurseAsSoonAsTheyEarnGold) {
    player.BaseCamp.envLevel = 0;
    camp.Init();
    // The reminder is recognised by its delay, which equals the longest time that is paid.
    auto isReminded = [this] {
        return std::ranges::count(collectReminders(), constants.offline_reward_max_time,
                                  &LocalPushData::firstTriggerInSeconds) > 0;
    };
    EXPECT_FALSE(isReminded());
    area(1, 1);
    EXPECT_TRUE(isReminded());
}

TEST_F(TimeRewardTest, TalentsAndSkillsRaiseWhatTimeBrings) {
    player.BaseCamp.envLevel = 0;
    camp.Init();
    area(1, 1); // 20 gold a second
    constants.offline_reward_max_time = 28800;
    constants.camera_mission_reward_scale = 30;
    constants.gold_box_reward_scale_by_talent_level = constants.camera_mission_reward_scale_talent_level = 0.5f;
    camp.TalentLevelUp(int(Talent::IncreaseGoldGiftReward), 1);
    camp.TalentLevelUp(int(Talent::IncreaseCameraMissionReward), 1);
    skill(Effect::IncreaseOfflineReward, 0.5f);
    skill(Effect::IncreaseCameraMissionReward, 0.25f);

    // 28800 seconds * 1.5 = 43200.
    EXPECT_EQ(offline.GetGoldRewardTotal(), 20 * 43200);
    EXPECT_EQ(money.giftGold.GetGoldValue(600), 20 * 900);
    // Talent and skill multiply: 30 * 1.5 * 1.25 = 56.25, cut to 56 before the gold per second is
    // applied.
    EXPECT_EQ(world.add<PhotoMissionController>().GetRewardValue(), 20 * 56);
}
