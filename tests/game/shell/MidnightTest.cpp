/*
 * Uses up everything that is given out once a day and checks that midnight brings it back, with
 * and without a network. Each thing is a row with a way to use it and a way to ask whether it is
 * there. One shared routine goes through the rows: there at first, gone after use, still gone in
 * another frame of the same day, and back after 24 hours.
 */
#include "game/data/tables/MiniGameData.h"
#include "game/data/tables/ShopData.h"
#include "game/minigames/MiniGameController.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/quests/dream/Dreams.h"
#include "tests/game/events/EventsTest.h"

namespace {

/// What can be used up on each day.
struct Daily {
    const char* name;
    std::function<void()> use;
    std::function<bool()> isThere;
};

class MidnightTest : public EventsTest {
protected:
    MidnightTest() {
        world->add<MiniGameController>();
        world->add<AttendanceController>();
        player->CheckDreamPicture();
        wait(2);
    }
    /// While the game is played.
    static void playFrame() {
        GamePlayManager::Instance()->StartGame();
        runFrame(1 / 60.f, Drawing::Off);
        GamePlayManager::Instance()->EndGame();
    }
    void useUpAndCrossMidnight(bool hasNetwork);

    // Three plays a day, the number the mini games' row below expects back. As a member it is in
    // place before the constructor body adds the controllers.
    GivenRows<CSVData::MiniGameData> games{"id,gametype,open_condition,open_condition_value,oneday_play_limit\n"
                                           "1,Fish,None,0,3\n"};
};

void MidnightTest::useUpAndCrossMidnight(bool hasNetwork) {
    DataObject::User& user = player->User;
    auto plays = [] { return MiniGameController::Instance()->GetMiniGameRemainPlayCount(MiniGame_Type::Fish); };
    auto dream = [this] { return player->GetLocalDreamPictureSlotData(0); };
    auto boxes = CSVDataManager::Instance().GetShopData(ShopCategoryType::RandomItemBox);
    // Takes the first box with a waiting time for ads; the shop's table must have at least one, as
    // the result is used unchecked.
    const int box = (*std::ranges::find_if(boxes, [](auto* row) { return row->ad_cooltime > 0; }))->id;
    const Daily all[] = {
        {"the shop's gift", [&] { user.isBuyOneDayPackage = true; }, [&] { return !user.isBuyOneDayPackage; }},
        {"the News", [&] { user.isBannerOneDayCheckToggleOn = true; },
         [&] { return !user.isBannerOneDayCheckToggleOn; }},
        {"the photo's invitation", [&] { user.isInviteSocialPopup = true; }, [&] { return !user.isInviteSocialPopup; }},
        {"offers", [&] { user.oneDayPopupList = {"7"}; }, [&] { return user.oneDayPopupList.empty(); }},
        {"mini games",
         [&] {
             while (plays() > 0) MiniGameController::SpendPlay(MiniGame_Type::Fish);
         },
         [&] { return plays() == 3; }},
        {"ads for boxes", [&] { player->SetAdsItem(box, 0); },
         [&] { return player->GetAdsItem(box)->adRemainCount > 0; }},
        {"ads for dreams", [&] { dream()->remainAdCount = 0; },
         [&] {
             // Asking is what refills these ads, so the question itself changes the slot when a
             // new day has come.
             Dreams::refillAds();
             return dream()->remainAdCount > 0;
         }},
        {"the puzzle's box", [] { DailyResetDataController::Begin(DailyResetDataType::PuzzleBox); },
         [] { return DailyResetDataController::IsDue(DailyResetDataType::PuzzleBox); }},
        {"the gift of the day", [] { AttendanceController::Instance()->GetReward(); },
         [] { return !AttendanceController::Instance()->IsEndGetAttendanceNormalReward(); }},
    };
    playFrame();
    for (const Daily& daily : all) {
        // Checked before use, or a thing that was never there would pass as used up.
        EXPECT_TRUE(daily.isThere()) << daily.name;
        daily.use();
    }
    playFrame();
    for (const Daily& daily : all) EXPECT_FALSE(daily.isThere()) << daily.name << " comes twice a day";
    wait(); // the next answer would tell the time of a server that has not come so far

    setOnline(hasNetwork);
    // A full 24 hours lands on the next date whatever the hour was.
    clocks().skip(86400);
    playFrame();
    for (const Daily& daily : all) EXPECT_TRUE(daily.isThere()) << daily.name;
    // Being offline must not raise a popup when the day changes.
    EXPECT_EQ(popup(), "") << "nobody has asked for the network";
}

} // namespace

TEST_F(MidnightTest, BringsEverythingOfADayBack) { useUpAndCrossMidnight(true); }
TEST_F(MidnightTest, BringsItWithoutTheNetworkToo) { useUpAndCrossMidnight(false); }
