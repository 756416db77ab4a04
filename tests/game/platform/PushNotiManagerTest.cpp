/*
 * Checks which news topic a player is subscribed to and which reminders are scheduled when the
 * player leaves. The fakes answer at once and keep topics and notes in plain containers, so a test
 * can read the outcome right after the call. Losing the focus makes PushNotiManager schedule its
 * notes, and regaining it cancels them; leave() goes through both and returns the hours in
 * between. Reminders depend on the server time, the registration date, the crafts under way and
 * the player's settings, so these are set first.
 */
#include "game/platform/PushNotiManager.h"

#include "engine/store/Store.h"
#include "engine/time/Date.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/CraftData.h"
#include "game/desktop/LoggedServices.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/platform/services/DeviceServices.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "server/Call.h"
#include "tests/game/ui/UITest.h"

#include <fmt/format.h>

namespace {

constexpr int hour = 60 * 60, day = 24 * hour;

struct FakePush : LoggedPush {
    void start(Callback<void(bool)> answered) override { answered(true); }
    void deleteToken(Callback<void(bool)> answered) override {
        deletions++;
        // The answer follows isOnline, so a test can let the deletion fail first and succeed on a
        // later try.
        answered(isOnline);
    }
    void makeToken(Callback<void(bool)> answered) override { answered(true); }
    void subscribe(const std::string& topic) override { topics.insert(topic); }
    void unsubscribe(const std::string& topic) override { topics.erase(topic); }
    std::set<std::string> topics;
    bool isOnline = true;
    int deletions = 0;
};

struct FakeNotifications : LoggedNotifications {
    bool isAllowed() const override { return isGranted; }
    void askPermission(Callback<void(bool)> answered) override { answered(isGranted); }
    void schedule(const Note& note) override { notes.push_back(note); }
    void cancelScheduled() override { notes.clear(); }
    std::vector<Note> notes;
    bool isGranted = true;
};

class PushNotiManagerTest : public UITest {
protected:
    PushNotiManagerTest() {
        deviceServices().push = std::make_unique<FakePush>();
        deviceServices().notifications = std::make_unique<FakeNotifications>();
        canvas->add<DecoDataInfo>();
        player.LoadUserInfoInit();
        Localization::Instance().Init();
    }
    ~PushNotiManagerTest() override {
        deviceServices().push = std::make_unique<LoggedPush>();
        deviceServices().notifications = std::make_unique<LoggedNotifications>();
        // Ends the server time that a test may have started, so that it does not run on into the
        // next one.
        GameTimer::Instance().StopSyncServerTime();
        store().clear();
    }
    FakePush& push() { return static_cast<FakePush&>(*deviceServices().push); }
    FakeNotifications& notifications() { return static_cast<FakeNotifications&>(*deviceServices().notifications); }

    /// Hours from now at which there are reminders, once the player has left.
    std::vector<int> leave() {
        manager.PushMessageManagerApplicationFocus(false);
        std::vector<int> hours;
        for (const LocalNotifications::Note& note : notifications().notes)
            hours.push_back(int(std::lround((note.time - clocks().device()) / hour)));
        manager.PushMessageManagerApplicationFocus(true);
        EXPECT_TRUE(notifications().notes.empty()) << "the player is back";
        return hours;
    }

    LocalUserInfo& player = canvas->add<LocalUserInfo>();
    PushNotiManager& manager = canvas->add<PushNotiManager>();
};
using Hours = std::vector<int>;

} // namespace

TEST_F(PushNotiManagerTest, JoinsTheNewsOfOneLanguage) {
    push().isOnline = false;
    manager.Init();
    wait(1);
    EXPECT_EQ(push().deletions, 1) << "without a network it tries again, but not at once";
    push().isOnline = true;
    clocks().skip(2);
    wait(0.1f);
    // The topic is joined only after the old token could be deleted, which took the second try.
    EXPECT_EQ(push().topics, std::set<std::string>{"pushenable_en"});
    Localization::Instance().ChangeLocalizationLanguage(Language::Japanese);
    // The whole set is compared, so this also shows that the English topic was left.
    EXPECT_EQ(push().topics, std::set<std::string>{"pushenable_jp"});
    manager.ToglePushNoti({});
    EXPECT_TRUE(push().topics.empty());
    Localization::Instance().ChangeLocalizationLanguage(Language::English);

    notifications().isGranted = false;
    // Starts as true, so the check fails too if the callback is never called.
    bool isOn = true;
    manager.ToglePushNoti([&] { isOn = player.isPushNoti(); });
    EXPECT_FALSE(isOn) << "the device's owner does not want it";
}

TEST_F(PushNotiManagerTest, RemindsAPlayerWhoHasLeft) {
    manager.Init();
    double now = clocks().device();
    GameTimer::Instance().StartServerTime(server::dateText(now));
    // Registered three days ago, so the reminders for day 7 and day 30 are 4 and 27 days away.
    Date registered = utcDate(now - 3 * day);
    // Minutes are cut off, which is why the checks below allow an hour. At 14:40 the registration
    // reads 14:00, and four days later is 95 hours and 20 minutes away, which rounds to 95 instead
    // of 96.
    player.User.reg_date =
        fmt::format("{}-{:02}-{:02} {:02}:00:00", registered.year, registered.month, registered.day, registered.hour);
    EXPECT_EQ(leave(), Hours{}) << "before the game is played";

    GamePlayManager& game = canvas->add<GamePlayManager>();
    game.StartGame();
    Hours retention = leave(); // after a week and a month
    ASSERT_EQ(retention.size(), 2u);
    EXPECT_NEAR(retention[0], 4 * 24, 1);
    EXPECT_NEAR(retention[1], 27 * 24, 1);

    // Two things that are ready soon after another are worth one reminder.
    const CSVData::CraftData& craft = *CSVDataManager::Instance().GetCraftDataById(2);
    player.Craft.infoList.clear();
    // Each craft is begun just early enough to be ready after the given minutes: at 10:00, 10:20
    // and 11:00 hours from now. The second falls away, or the hours would read 10, 10, 11.
    for (int minutes : {600, 620, 660})
        player.Craft.infoList.push_back(
            {.slotIdx = 0, .data = {2, CraftSlotState::Crafting, now + minutes * 60 - craft.craft_time}});
    Hours withCrafts = leave();
    // The last two entries are the week and month reminders found above, so they are left out of
    // the comparison.
    EXPECT_EQ(Hours(withCrafts.begin(), withCrafts.end() - 2), (Hours{10, 11}));

    // None comes at night to a player who wants to sleep.
    player.Craft.infoList.clear();
    // One craft is ready in each of the next 24 hours, so every hour of the day has a candidate.
    for (int hours = 1; hours <= 24; hours++)
        player.Craft.infoList.push_back(
            {.slotIdx = 0, .data = {2, CraftSlotState::Crafting, now + hours * hour - craft.craft_time}});
    // So long ago that the week and month reminders are past and only crafts are counted.
    player.User.reg_date = "2001-01-01";
    player.setMidnightNotification(false);
    manager.PushMessageManagerApplicationFocus(false);
    // The hours from 8 to 20, both included, make 13.
    EXPECT_NEAR(double(notifications().notes.size()), 13, 1); // clocks may be changed in that night
    // Clamping leaves an hour unchanged only if it already lies between 8 and 20, and on failure
    // the message shows the hour that was wrong.
    for (const LocalNotifications::Note& note : notifications().notes)
        EXPECT_EQ(std::clamp(localDate(note.time).hour, 8, 20), localDate(note.time).hour);

    player.setPushNoti(false);
    // The notes of the last leaving are still there, so an empty list also shows that leaving
    // cancels old ones even with reminders switched off.
    EXPECT_EQ(leave(), Hours{});
}
