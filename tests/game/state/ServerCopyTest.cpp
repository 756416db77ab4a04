/*
 * Checks how a logged-in player's progress reaches the server and comes back: when a copy is made,
 * what is sent ahead of it, what happens offline, and how noted times follow a clock that was set
 * back. The fixture runs a web server on a database file, points the client at it and logs in.
 * Time passes by skipping the test clocks, and requests travel in the frames run afterwards. So a
 * test changes the player, calls live(), and only then looks at either side.
 */
#include "engine/net/Transfer.h"
#include "game/data/tables/TravelerData.h"
#include "game/net/ServerAPI.h"
#include "game/net/ServerInfo.h"
#include "game/travelers/TravelerController.h"
#include "server/WebServer.h"
#include "tests/TestFolder.h"
#include "tests/game/state/StateTest.h"

namespace {

/// A player who is logged in to a server.
class ServerCopyTest : public StateTest {
protected:
    std::filesystem::path file = testFolder() / "server.db";
    server::WebServer server{file};
    WASServerClient& client = WASServerClient::Instance();

    ServerCopyTest() {
        clocks().play(1772712000);
        // The address comes from the running server, so this has to precede the login.
        ServerInfo::Instance().webServer = server.address();
        load();
        player.FirstUserSetting();
        game.StartGame();
        client.coServerLogin({}, false);
        live(1);
        EXPECT_TRUE(client.IsConnectNetwork());
    }
    ~ServerCopyTest() override { std::filesystem::remove(file); }

    /// Answers come in the frame that asked for them.
    void live(double seconds) {
        // The clock leaps in one step, then five short frames let requests go out and answers come
        // in. live(0) therefore settles what is pending without letting time pass.
        clocks().skip(seconds);
        for (int i = 0; i < 5; i++) runFrame(0.01f, Drawing::Off);
    }
    double sinceLastCopy() { return GameTimer::Instance().CurrentTime() - player.User.lastSaveServerTime; }
};

} // namespace

TEST_F(ServerCopyTest, IsMadeEveryFiveMinutesOrWhenItIsAskedFor) {
    live(301);
    EXPECT_LT(sinceLastCopy(), 1);
    live(290);
    EXPECT_GT(sinceLastCopy(), 289);
    // The forced copy comes 290 seconds into the wait. Had the old wait gone on, a copy would
    // follow ten seconds later, and its age at the last check would be about 280 instead of more
    // than 289.
    player.SaveTravelerData(true);
    live(0);
    EXPECT_LT(sinceLastCopy(), 1);
    live(290);
    EXPECT_GT(sinceLastCopy(), 289) << "the wait begins anew";
}

TEST_F(ServerCopyTest, DecorationsThatItLacksAreSentBeforeItIsTaken) {
    deco.AddDecoExtend(1);
    live(0);
    setOnline(false);
    deco.AddDecoExtend(2);
    live(0);
    setOnline(true);
    load(); // as the game does when it starts again
    for (int i = 0; i < 2; i++) {
        client.GetDecoInfo({});
        live(0);
        EXPECT_EQ(deco.DecoObjectInventory.extend, 3);
        // With the local value wiped, the 3 of the second round can only come from the server's
        // answer: 1 sent at once and 2 bought offline.
        deco.DecoObjectInventory.extend = 0;
    }
}

TEST_F(ServerCopyTest, GoodsAndTheirPriceArriveTogether) {
    auto onServer = [this] {
        Answer<Reply> save = fetch(WAS::ServerAPI::USER_GET_INFO, WAS::Object::BaseRequest());
        Answer<Reply> island = fetch(WAS::ServerAPI::DECO_GET_INFO, WAS::Object::BaseRequest());
        // Both requests are started before the frames run. The results are read directly below,
        // which works only once both answers are in.
        live(0);
        return save.await_resume()["user"]["udata"]["User"]["freeCash"].text() + " rubies, " +
               island.await_resume()["deco"]["deco_data"]["DecoObjectInventory"]["extend"].text() + " room";
    };
    auto buyRoom = [this](const char* rubiesLeft) {
        player.User.freeCash = rubiesLeft;
        player.SaveLocalUserData();
        deco.AddDecoExtend(1);
        live(0);
    };
    buyRoom("50");
    EXPECT_EQ(onServer(), "50 rubies, 1 room");
    setOnline(false);
    buyRoom("20");
    setOnline(true);
    // Being online again does not send the purchase at once: rubies and room both still have their
    // old values, never one new and one old.
    EXPECT_EQ(onServer(), "50 rubies, 1 room");
    live(16);
    EXPECT_EQ(onServer(), "20 rubies, 2 room") << "it is tried again";
}

TEST_F(ServerCopyTest, ALoanEndsWithItsEvent) {
    world.add<TravelerController>();
    // The table knows 7 and 8 only, so the loan of 9 is one that this table can't explain. Its
    // note has to survive the check that ends the loan of 7.
    GivenRows<CSVData::TravelerData> rows("id,showing\n7,1\n8,1\n");
    player.Traveler.Travelers = {{.id = 7}, {.id = 8}};
    player.AddTempTravelerInfo(7, 100);
    player.AddTempTravelerInfo(9, 100);
    player.AddFavoriteTraveler(7);
    setOnline(false);
    EXPECT_EQ(CSVDataManager::Instance().GetTravelerData(7)->Happy_Level_Max(), 0) << "presents would go with him";
    setOnline(true);
    player.CheckTempTravelerInfo();
    EXPECT_FALSE(player.IsHaveTraveler(7));
    EXPECT_FALSE(player.IsFavoriteTraveler(7));
    EXPECT_TRUE(player.IsHaveTraveler(8));
    EXPECT_FALSE(player.IsTempInvitedTraveler(7, 100));
    EXPECT_TRUE(player.IsTempInvitedTraveler(9, 100)) << "another version knows who that is";
}

TEST_F(ServerCopyTest, WhatWasNotedWhileTheClockWasAheadComesBackWithIt) {
    constexpr double month = 30 * GameTimer::ONE_DAY;
    const double now = GameTimer::Instance().CurrentTime();
    // The last update lies a month ahead of the clock. Times noted in that month move back with
    // it, so 50 seconds before the update becomes 50 seconds before now, while the other times
    // stay.
    player.User.lastUpdate = now + month;
    player.User.lastGiftGold = now + month - 50;
    player.User.boostingEndTime = now + 3600; // it began before
    player.User.firstLoginTime = now - 100;
    const double season = player.Ledger.seasonStart = now + month - 100;
    // The second round shows that the correction is made once: another shift would put the gift a
    // month into the past.
    for (int logins = 0; logins < 2; logins++) {
        player.FollowClock();
        EXPECT_NEAR(player.User.lastUpdate, now, 2);
        EXPECT_NEAR(player.User.lastGiftGold, now - 50, 2);
        EXPECT_EQ(player.User.boostingEndTime, now + 3600);
        EXPECT_EQ(player.User.firstLoginTime, now - 100);
        EXPECT_EQ(player.Ledger.seasonStart, season) << "another would begin without the player's tokens";
        EXPECT_TRUE(player.HasClockGoneBack()) << "also when it starts again";
    }
    clocks().skip(GameTimer::ONE_DAY);
    player.FollowClock();
    EXPECT_FALSE(player.HasClockGoneBack());
}
