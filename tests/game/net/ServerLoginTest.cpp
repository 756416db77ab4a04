/*
 * Plays through logins, uploads and changes of phone against a running server and checks which
 * save, decorations and purchases the player ends up with. The fixture keeps the stores of a
 * second phone; changePhone() swaps them in, start() logs in and fetches the decorations, and
 * uploadAll() sends the player's save and then the decorations, which travel by a request of their
 * own. When two saves have parted, the login stops at LoadServerDataPopupUI until a button and
 * then confirm() are pressed. Bad answers are queued in server->mishaps, and have to be there
 * before the request that should meet them.
 */
#include "engine/store/StoreFile.h"
#include "game/net/DeviceKey.h"
#include "game/net/ServerAPI.h"
#include "game/net/ServerInfo.h"
#include "game/net/records/DecoUpdate.h"
#include "game/platform/PlatformManager.h"
#include "game/platform/Platform_Editor.h"
#include "game/state/SavedParts.h"
#include "game/state/records/CloudRecords.h"
#include "game/ui/Words.h"
#include "server/Call.h"
#include "tests/game/net/ServerTest.h"

#include <fmt/format.h>

using DataObject::CloudDataHelper;

namespace {

struct SignedIn : Platform_Editor {
    // Id and token are the same on both phones, so the server takes them for one player with one
    // account.
    std::string Id() const override { return server::digest(Token()); }
    std::string Token() const override { return "pim's"; }
};

class ServerLoginTest : public ServerTest {
protected:
    // PlatformManager outlives the test, so a SignedIn would stay on for the next one.
    ~ServerLoginTest() override { PlatformManager::Instance().SetPlatform(std::make_unique<Platform_Editor>()); }

    /// Puts this phone down and picks up the other one, which at first has nothing on it.
    void changePhone() {
        // What is only in memory has to be in the stores before they are swapped, as begin() then
        // loads the player from the other pair.
        player->SaveAllData();
        DecoDataInfo::Instance()->UpdateDecoInfo();
        client->ServerLogout();
        std::swap(store(), otherStore);
        std::swap(settings(), otherSettings);
        begin();
    }
    /// As the boot does.
    void start() {
        client->coServerLogin([this] { client->GetDecoInfo({}); }, false);
        wait();
    }
    // Changes memory only; the values reach the server or the store with a later upload or save.
    void play(const char* gold, const char* dia, int decorations) {
        player->User.gold = gold;
        player->UserMoney.inappDia = dia;
        DecoDataInfo::Instance()->DecoObjectInventory.lastIdx = decorations;
    }
    void uploadAll() {
        EXPECT_TRUE(upload());
        WAS::Object::DecoUpdate island;
        island.deco_data = DecoDataInfo::Instance()->GetLocalStringData();
        fetch(WAS::ServerAPI::DECO_UPDATE_INFO, island);
        wait();
    }
    // All three go into one string, so that a mixture of two saves fails the comparison as well.
    std::string owned() const {
        return player->User.gold + " gold, " + player->UserMoney.inappDia + " dia, " +
               std::to_string(DecoDataInfo::Instance()->DecoObjectInventory.lastIdx) + " decorations";
    }

    // The answer can be taken without co_await because wait() has run the frames in which it
    // arrives.
    Json ask(const char* api) {
        Answer<Reply> reply = fetch(api, WAS::Object::BaseRequest());
        wait();
        return reply.await_resume().json;
    }
    // Joins events, puzzles, names of arrangements and the mark in the daily quests, as in
    // {"dice":3} {"id":1,"puzzleInfoList":["4"]} Winter 0. Events and puzzles without data are
    // left out, so only what was played shows.
    std::string partsOnServer() {
        const Json island = ask(WAS::ServerAPI::USER_GET_INFO);
        std::string parts;
        for (const Json& run : island["user_events"].items())
            if (run["event_data"].size() > 0) parts += run["event_data"].text() + " ";
        for (const Json& puzzle : island["personal_events"].items())
            if (puzzle["pe_data"].size() > 0) parts += puzzle["pe_data"].text() + " ";
        for (const Json& arrangement : island["preset"].items()) parts += arrangement["pdata"]["name"].text() + " ";
        return parts + ask(WAS::ServerAPI::DAILY_GET_DATA)["daily_quest"]["dq_data"]["forceResetVer"].text();
    }

    Store otherStore, otherSettings;
};

// The parameter is the button that answers the question: cloudBtn takes the server's save,
// localBtn keeps the one on this phone.
class TwoPhonesTest : public ServerLoginTest, public testing::WithParamInterface<const char*> {};

} // namespace

TEST_F(ServerLoginTest, ANewPlayerKeepsWhatIsOnTheDevice) {
    player->User.gold = "777";
    player->UserMoney.freeDia = "12";
    ASSERT_TRUE(login());
    // The server adds the guid of the new account but must leave the rest of the save as it was.
    EXPECT_NE(player->User.guid, "");
    EXPECT_EQ(player->User.gold, "777");
    EXPECT_EQ(player->UserMoney.freeDia, "12");
}

TEST_P(TwoPhonesTest, ThePlayerChoosesASaveAndGetsAllOfIt) {
    PlatformManager::Instance().SetPlatform(std::make_unique<SignedIn>());
    start();
    play("300", "3", 1);
    uploadAll();
    changePhone();
    start();
    EXPECT_EQ(owned(), "300 gold, 3 dia, 1 decorations") << "a new phone needs no choice";
    play("5000", "50", 9);
    // Goes up with the save of the second phone; the first phone has never heard of it.
    player->Ledger.AddOrder({"new", "boat"});
    uploadAll();

    changePhone();
    // This order and the changed part stay unsent, so now each of the two saves has something that
    // the other lacks.
    player->Ledger.AddOrder({"old", "lamp"});
    SavedParts::Instance().ChangePart(
        WAS::ServerAPI::DECO_INSERT_PRESET); // an arrangement that goes with this phone's copy
    start();
    EXPECT_FALSE(client->IsConnectNetwork()) << "not before the choice";
    click(E_UIType::LoadServerDataPopupUI, GetParam());
    confirm();
    // With the server's save this phone's unsent parts are dropped; with its own they are still
    // there to be sent.
    EXPECT_EQ(bool(SavedParts::Instance().FindPart(WAS::ServerAPI::DECO_INSERT_PRESET)),
              GetParam() == std::string("localBtn"));
    std::string chosen =
        GetParam() == std::string("cloudBtn") ? "5000 gold, 50 dia, 9 decorations" : "300 gold, 3 dia, 1 decorations";
    EXPECT_EQ(owned(), chosen);
    const bool isOld = GetParam() == std::string("localBtn");
    ASSERT_EQ(player->Ledger.owed.size(), 1u) << "the goods of the other save were paid for, too";
    // Owed is what the chosen save lacks: the boat if this phone's save stays, the lamp if the
    // server's replaces it.
    EXPECT_EQ(player->Ledger.owed[0].product, isOld ? "boat" : "lamp");
    EXPECT_EQ(popup(), "");
    client->ServerLogout();
    start();
    EXPECT_TRUE(client->IsConnectNetwork()) << "nobody asks again";
    EXPECT_EQ(owned(), chosen);

    changePhone();
    start();
    // The second phone is asked under either answer, even if its own save was the one chosen.
    // Taking the server's copy here shows what the first phone has left there.
    click(E_UIType::LoadServerDataPopupUI, "cloudBtn");
    confirm();
    EXPECT_EQ(owned(), chosen) << "the server has it, too";
}
INSTANTIATE_TEST_SUITE_P(EitherAnswer, TwoPhonesTest, testing::Values("cloudBtn", "localBtn"));

TEST_P(TwoPhonesTest, ThePartsOfTheOtherIslandNeitherStayNorComeAlong) {
    using namespace WAS::ServerAPI;
    PlatformManager::Instance().SetPlatform(std::make_unique<SignedIn>());
    start();
    // An event is stored under the index that the server gives its run, so the runs have to be
    // fetched before anything can be played.
    const Json runs = ask(Event_GET_INFO)["event_info"];
    auto play = [&](size_t run, const char* event, int puzzle, const char* pieces, int slot, const char* arrangement) {
        SavedParts::Instance().ChangePart(Event_UPDATE_USER, int(runs[run]["event_idx"].integer()), event);
        SavedParts::Instance().ChangePart(PersonalEvent_UPDATE_EVENT, puzzle, pieces);
        DecoDataInfo::Instance()->SaveDecoPresetServerData(slot, {.name = arrangement});
        SavedParts::Instance().ChangePart(DECO_INSERT_PRESET, slot);
        // Serves only as a mark here: 0 or 1 at the end of partsOnServer() tells whose daily
        // quests the server has.
        player->DailyRequestQuest.forceResetVer = slot;
        SavedParts::Instance().ChangePart(DAILY_UPDATE_QUEST);
        ASSERT_TRUE(upload());
        // The upload has to take all four parts along, or the comparisons below would not speak of
        // the server's state.
        ASSERT_FALSE(SavedParts::Instance().HasUnsentParts());
    };
    play(0, R"({"dice":3})", 1, R"({"id":1,"puzzleInfoList":["4"]})", 0, "Winter");
    changePhone();
    start();
    const std::string common = R"({"dice":3} {"id":1,"puzzleInfoList":["4"]} Winter 0)";
    EXPECT_EQ(partsOnServer(), common);
    // Changes what both phones have and adds a run, a puzzle and a slot that the first phone never
    // had. If the first phone's save is chosen, the changes have to be undone and the additions
    // have to go.
    play(0, R"({"dice":9})", 1, R"({"id":1,"puzzleInfoList":["4","5"]})", 0, "Summer");
    play(1, R"({"dice":1})", 2, R"({"id":2,"puzzleInfoList":["6"]})", 1, "Fair");
    const std::string theirs = partsOnServer();

    changePhone();
    start();
    click(E_UIType::LoadServerDataPopupUI, GetParam());
    confirm();
    const bool isServers = GetParam() == std::string("cloudBtn");
    EXPECT_EQ(partsOnServer(), isServers ? theirs : common);
    // The arrangements in memory have to follow the choice, too, not just those on the server.
    EXPECT_EQ(DecoDataInfo::Instance()->DecoPresetList.slots[0].name, isServers ? "Summer" : "Winter");

    changePhone(); // and the other way round, though this phone has never changed some of them
    start();
    // Nothing was left unsent on this phone, so the choice itself has to make its parts go out
    // again.
    click(E_UIType::LoadServerDataPopupUI, "localBtn");
    confirm();
    EXPECT_EQ(partsOnServer(), theirs);
}

TEST_F(ServerLoginTest, UntilTheServerHearsOfTheChoiceItsPartsCountNothing) {
    SavedParts& parts = SavedParts::Instance();
    // Gives the server's text back while that counts and an empty string while this phone's parts
    // lead. LeadParts() begins that state, and an upload that succeeds ends it.
    auto counts = [&] { return parts.NewerText(WAS::ServerAPI::Event_UPDATE_USER, 5, "theirs"); };
    ASSERT_TRUE(login());
    EXPECT_EQ(counts(), "theirs");
    parts.LeadParts();
    EXPECT_EQ(counts(), "");
    ASSERT_TRUE(upload());
    EXPECT_EQ(counts(), "theirs");
}

TEST_F(ServerLoginTest, ANewPhoneDoesNotGoOnWithoutTheDecorations) {
    PlatformManager::Instance().SetPlatform(std::make_unique<SignedIn>());
    auto fetch = [this](const char* answer) {
        client->ServerLogout();
        login();
        server->mishaps.add(WAS::ServerAPI::DECO_GET_INFO, answer);
        Routine fetching = client->GetDecoInfo({});
        wait();
        // A routine that still runs after the wait is being held up, and a boot that awaited it
        // would not go on.
        return !fetching.running();
    };
    EXPECT_TRUE(fetch("broken")) << "the first phone has its own";
    play("300", "3", 7);
    uploadAll();
    changePhone();
    // Tried twice, because the first failure must not leave the phone believing that it has
    // decorations of its own.
    for (int starts = 0; starts < 2; starts++) EXPECT_FALSE(fetch("broken"));
    EXPECT_EQ(popup(), text("local_network_unstable_desc"));
    // JSON is laid over the real answer, so an empty object changes nothing and the 7 decorations
    // of the first phone arrive.
    EXPECT_TRUE(fetch("{}"));
    EXPECT_EQ(owned(), "300 gold, 3 dia, 7 decorations");
}

TEST_F(ServerLoginTest, WhoeverChoosesTheSaveThatIsBehindIsWarned) {
    player->Quest.questId = 4;
    ASSERT_TRUE(login() && upload());
    client->ServerLogout();
    player->Quest.questId = 9;
    // A higher quest alone raises no question, as the server still has a copy that this device
    // sent. Going on from a copy unknown to the server does.
    player->GoOnFrom("another copy");
    login();
    for (std::string button : {"cloudBtn", "localBtn"}) {
        click(E_UIType::LoadServerDataPopupUI, button.c_str());
        bool isWarned = popup().find(text("local_load_serverdata_select_common_alert1")) != std::string::npos;
        // The server's save stands at quest 4 and this one at 9, so only cloudBtn would throw
        // progress away.
        EXPECT_EQ(isWarned, button == "cloudBtn");
        // Cancelling leaves the question open for the next button, and the save untouched.
        click(E_UIType::CommonPopUpUI, "_cancelBtn");
    }
    EXPECT_EQ(player->Quest.questId, 9);
}

TEST_F(ServerLoginTest, ADeviceThatWasOpenedOnlyToHearOfAnotherIsNotTheNewerOne) {
    ASSERT_TRUE(login());
    for (bool hasHeard : {true, false}) { // or it was played without a network
        ASSERT_TRUE(upload());
        const double now = GameTimer::Instance().CurrentTime();
        // An hour ahead, while the server's copy below is only half an hour ahead. By the times
        // alone this device would be the newer one in both rounds.
        player->User.lastUpdate = now + 3600;
        // After 20000, the notice of a duplicate, the server's copy is marked as newer in spite of
        // its earlier time.
        if (hasHeard) server->mishaps.add(WAS::ServerAPI::USER_GET_INFO, "20000");
        fetch(WAS::ServerAPI::USER_GET_INFO, WAS::Object::BaseRequest());
        wait();
        EXPECT_EQ(popup(), hasHeard ? text("local_server_error_duplicate") : "");
        UIManager::Instance().CloseDestory(E_UIType::CommonPopUpUI);

        client->ServerLogout();
        // The real answer gets a copy named "theirs", which this device has never sent, so the
        // login has to ask.
        server->mishaps.add(
            WAS::ServerAPI::Login,
            fmt::format(R"({{"user":{{"udata":{{"Ledger":{{"sentCopy":"theirs"}},"User":{{"lastUpdate":{}}}}}}}}})",
                        now + 1800));
        login();
        const Object& question = UIManager::Instance().GetUI(E_UIType::LoadServerDataPopupUI)->object();
        EXPECT_EQ(question.find("localNewerMark")->shown(), !hasHeard);
        EXPECT_EQ(question.find("cloudNewerMark")->shown(), hasHeard);
        click(E_UIType::LoadServerDataPopupUI, "localBtn");
        confirm();
    }
}

TEST_F(ServerLoginTest, OnlyACopyThatThisDeviceHasNotSentIsAskedAbout) {
    auto isAsked = [this] {
        client->ServerLogout();
        login();
        return UIManager::Instance().IsOpen(E_UIType::LoadServerDataPopupUI);
    };
    start();
    play("300", "3", 0);
    ASSERT_TRUE(upload());
    player->SaveAllData();
    // Taken before the upload with 900 gold, so the ledger in it knows nothing of that copy.
    const Store backup = store();
    player->Quest.questId = 9; // without a network, perhaps
    EXPECT_FALSE(isAsked());
    server->mishaps.add(WAS::ServerAPI::USER_UPDATE, "broken"); // it may have arrived
    upload();
    // The device can't tell whether the copy has arrived, but it has to recognise it if it did.
    EXPECT_FALSE(isAsked());
    play("900", "3", 0);
    ASSERT_TRUE(upload());
    EXPECT_FALSE(isAsked());

    store() = backup;
    begin();
    // The restored ledger knows the copy with 300 gold but not the later one, which therefore
    // looks like the work of another device.
    EXPECT_TRUE(isAsked()) << "the phone was restored";
    click(E_UIType::LoadServerDataPopupUI, "cloudBtn");
    confirm();
    EXPECT_EQ(player->User.gold, "900");
    EXPECT_FALSE(isAsked());
}

TEST_F(ServerLoginTest, WheneverItIsKilledTheDeviceKnowsTheCopyThatItHasSent) {
    // The store gets a file of its own, which a second connection can read as a restarted game
    // would find it.
    const auto phone = testFolder() / "phone.db";
    StoreFile saved(phone);
    // The constructor has loaded the player from the store that was open before, so it has to be
    // loaded again from this one.
    begin();
    start();
    Callback<void()> lookAtBoth = [&] {
        httpThread().waitForAll(); // whatever has left arrives
        std::string noted, sent;
        Database(phone).run("SELECT value FROM store WHERE key = ?", {SaveBuckets::keyOf(player->LEDGER)},
                            [&](Database::Row& row) { noted = std::get<std::string>(row[0]); });
        Database(serverFile)
            .run("SELECT udata FROM players WHERE user_idx = ?", {int64_t(player->User.user_idx)},
                 [&](Database::Row& row) { sent = std::get<std::string>(row[0]); });
        auto copy = CloudDataHelper::Read(sent);
        // No copy on the server is fine; one that is there must be known to the ledger in the
        // file, or a game killed now would ask about its own save.
        EXPECT_TRUE(!copy || fromJson<DataObject::LocalLedger>(Json::parseOrNone(noted)).Knows(copy->Ledger));
    };
    // Looks just before each save, when the file is furthest behind what is in memory.
    beforeSaving().add(lookAtBoth);
    player->DoImmediatelyUpdateUserData();
    wait(3);
    const std::string first = player->Ledger.copy;
    client->UpdateUserInfo({});
    // Looks once more right after the request was made, before a frame has run.
    lookAtBoth();
    wait(3);
    // The second upload is another copy and needs another name, or the two could not be told
    // apart.
    EXPECT_NE(player->Ledger.copy, first);
    // The callback refers to locals of this test, so it has to go before they do.
    beforeSaving().remove(lookAtBoth);
}

TEST_F(ServerLoginTest, ACopyThatIsGivenUpNeverLeaves) {
    start();
    player->User.token = "5";
    EXPECT_TRUE(upload());
    // Stays on the device only: the download below gives this copy up for the one with 5.
    player->User.token = "77";
    auto isLoaded = std::make_shared<bool>();
    client->GetUserInfo([isLoaded](bool loaded) { *isLoaded = loaded; });
    while (!*isLoaded) {
        httpThread().waitForAll();
        // Asked for in every frame while the download is under way. If one of these got out with
        // 77, the server could end up with a save that the device no longer has.
        client->UpdateUserInfo({}); // as a payment does that has yet to arrive
        runFrame(1 / 60.f, Drawing::Off);
    }
    EXPECT_EQ(player->User.token, "5");
    wait();
    std::string sent;
    Database(serverFile)
        .run("SELECT udata FROM players WHERE user_idx = ?", {int64_t(player->User.user_idx)},
             [&](Database::Row& row) { sent = std::get<std::string>(row[0]); });
    EXPECT_EQ(CloudDataHelper::Read(sent)->User.token, "5");
    // Otherwise the next login would ask about a copy that this device has itself.
    EXPECT_TRUE(player->Ledger.Knows(CloudDataHelper::Read(sent)->Ledger));
}

TEST_F(ServerLoginTest, WhatIsPlayedAfterAnUploadThatNobodyHeardOfIsAnotherCopy) {
    PlatformManager::Instance().SetPlatform(std::make_unique<SignedIn>());
    start();
    play("300", "3", 0);
    // No frame runs between this and the change of phone, so the upload reaches the server while
    // its answer is not dealt with.
    client->UpdateUserInfo({});
    saveStores();
    httpThread().waitForAll(); // it arrives, and the game is killed before the answer
    changePhone();
    start();
    ASSERT_EQ(player->User.gold, "300");

    changePhone();
    start();
    // This has to count as a new copy. Under the name of the upload before it, the second phone,
    // which went on from that one, would take the 900 for a save it knows.
    play("900", "3", 0);
    ASSERT_TRUE(upload());
    changePhone();
    start();
    EXPECT_TRUE(UIManager::Instance().IsOpen(E_UIType::LoadServerDataPopupUI)) << "this one has 300 still";
}

TEST_F(ServerLoginTest, PaidMoneyGoesOnlyWithItsSave) {
    auto download = [this] {
        client->GetUserInfo({});
        wait();
        return owned();
    };
    ASSERT_TRUE(login());
    play("300", "3", 0);
    EXPECT_EQ(download(), "300 gold, 3 dia, 0 decorations") << "the server has nothing yet";
    upload();
    play("900", "9", 0);
    // Ordered after the upload, so the save that comes down lacks it and the order has to be owed
    // again.
    player->Ledger.AddOrder({"late", "boat"});
    EXPECT_EQ(download(), "300 gold, 3 dia, 0 decorations");
    EXPECT_EQ(player->Ledger.owed.size(), 1u) << "its goods are to come again";
    server->mishaps.add(WAS::ServerAPI::USER_GET_INFO, R"({"umoneydata":null})");
    // The save comes without its paid money, and the 3 dia that are on the device must not stay
    // with it.
    EXPECT_EQ(download(), "300 gold, 0 dia, 0 decorations");
}

TEST_F(ServerLoginTest, ARefusedSaveIsToldOnceUntilOneArrives) {
    ASSERT_TRUE(login());
    // The second 400 is not told because the first was. The cut one is sent again and arrives,
    // which ends the silence, so the last 400 is told.
    for (auto [answer, isTold] : {std::pair{"400", true}, {"400", false}, {"cut", false}, {"400", true}}) {
        server->mishaps.add(WAS::ServerAPI::USER_UPDATE, answer); // after a cut it arrives
        upload();
        EXPECT_EQ(!popup().empty(), isTold) << answer;
        UIManager::Instance().CloseDestory(E_UIType::CommonPopUpUI);
    }
    EXPECT_TRUE(upload());
    auto readWhatWasTold = [](bool) { UIManager::Instance().CloseDestory(E_UIType::CommonPopUpUI); };
    // Both uploads are asked for before either is refused. The callback closes the popup as a
    // player would who has read it, and none may be open once both are through.
    for (int underWay = 0; underWay < 2; underWay++) {
        server->mishaps.add(WAS::ServerAPI::USER_UPDATE, "400");
        client->UpdateUserInfo(readWhatWasTold);
    }
    wait();
    EXPECT_EQ(popup(), "");
}

TEST_F(ServerLoginTest, TheServersReasonStaysInViewWhateverTheAskerSays) {
    ASSERT_TRUE(login());
    const std::string refused = Localization::Instance().GetLocalTextFormat("local_server_error_desc", {"400"});
    for (auto [answer, told] : {std::pair{"400", refused}, {"503", text("local_check_server_desc")}}) {
        server->mishaps.add(WAS::ServerAPI::USER_GET_INFO, answer);
        // The asker may put up a message of its own when loading fails; the popup must still show
        // the server's reason afterwards.
        client->GetUserInfo([](bool) { tell("local_option_load_title", "local_option_load_fail"); });
        wait();
        EXPECT_EQ(popup(), told);
        UIManager::Instance().CloseDestory(E_UIType::CommonPopUpUI);
    }
}

TEST_F(ServerLoginTest, ASaveThatIsTakenUnaskedBringsAlongWhatOnlyThisCopyOfTheIslandHasPaidFor) {
    ASSERT_TRUE(login() && upload());
    // The order is added after the upload, so only this copy has it. With isDamaged the server's
    // save is taken without a question, and the order it lacks stays owed.
    auto owedAfterLogin = [this](const char* order, bool isDamaged) {
        player->Ledger.AddOrder({order, "boat"});
        client->ServerLogout();
        client->coServerLogin({}, isDamaged);
        wait();
        return player->Ledger.owed.size();
    };
    EXPECT_EQ(owedAfterLogin("late", true), 1u);
    // Another guid means another island: the orders of the former one must not follow, not even
    // the one still owed from the login before.
    server->mishaps.add(WAS::ServerAPI::Login, R"({"user":{"state":1,"guid":"another"}})");
    EXPECT_EQ(owedAfterLogin("guest's", false), 0u) << "a code has brought another island";
}

TEST_F(ServerLoginTest, TheSaveOfANewerVersionIsNotWrittenOver) {
    ASSERT_TRUE(login());
    // A version far above the game's own stands for a save from a newer game, and the upload has
    // to report that it was not made.
    player->User.version = "999.0.0";
    EXPECT_FALSE(upload());
}

TEST_F(ServerLoginTest, ALoginThatFailsSaysSoAndLeavesTheAccount) {
    ASSERT_TRUE(login());
    const std::string guid = player->User.guid;
    const std::string support = ServerInfo::Instance().GetCSEMailAddress(0);
    // Spoilt replies, 8602 and an answer without a user share one text; 503 and the states 2 and 3
    // have their own, and that for state 2 contains the support address.
    const std::pair<const char*, Phrase> cases[] = {{"broken", "local_network_unstable_desc"},
                                                    {"8602", "local_network_unstable_desc"},
                                                    {R"({"user":null})", "local_network_unstable_desc"},
                                                    {"503", "local_check_server_desc"},
                                                    {R"({"user":{"state":2}})", {"local_server_banuser_desc", support}},
                                                    {R"({"user":{"state":3}})", "local_system_endmove_desc"}};
    for (auto& [answer, told] : cases) {
        client->ServerLogout();
        server->mishaps.add(WAS::ServerAPI::Login, answer);
        EXPECT_FALSE(login()) << answer;
        EXPECT_EQ(popup(), told.text()) << answer;
        // A failed login must not take the guid away, as it ties the device to its account.
        EXPECT_EQ(player->User.guid, guid) << answer;
        UIManager::Instance().CloseDestory(E_UIType::CommonPopUpUI);
    }
}

TEST_F(ServerLoginTest, OnlyASaveThatIsBehindOrFromElsewhereIsAskedAbout) {
    auto save = [](int quest, int travelers, const char* device) {
        CloudDataHelper made;
        made.Quest.questId = quest;
        made.User.uuid = device;
        for (int i = 0; i < travelers; i++) made.Traveler.Travelers.push_back({.id = i});
        return made;
    };
    // The save here has quest 5 and 2 travelers. One from the same device with 6 and 3 is ahead
    // and passes; quest 4, a single traveler or another uuid is each enough for a question.
    auto local = save(5, 2, "this");
    EXPECT_FALSE(WASServerClient::CheckDataDifference(local, save(5, 2, "this")));
    EXPECT_FALSE(WASServerClient::CheckDataDifference(local, save(6, 3, "this")));
    EXPECT_TRUE(WASServerClient::CheckDataDifference(local, save(4, 2, "this")));
    EXPECT_TRUE(WASServerClient::CheckDataDifference(local, save(5, 1, "this")));
    EXPECT_TRUE(WASServerClient::CheckDataDifference(local, save(5, 2, "other")));
}

TEST_F(ServerLoginTest, OneLoginAtATime) {
    int logins = 0;
    // The empty object leaves the answer to the first login as it is, and the 503 lies in wait for
    // a second.
    server->mishaps.add(WAS::ServerAPI::Login, "{}");
    server->mishaps.add(WAS::ServerAPI::Login, "503");
    // The three calls come before any frame, so they have to share one login, and each callback
    // still has to run.
    for (int times = 0; times < 3; times++) client->coServerLogin([&] { logins++; }, false);
    wait();
    EXPECT_EQ(logins, 3);
    EXPECT_EQ(popup(), "") << "a second one would have been refused";
}

TEST_F(ServerLoginTest, AnIslandThatHasArrivedIsSavedBeforeAnythingElseIsAsked) {
    std::string saved;
    // Reads the store at the very moment when the login hands over, so the guid must have been
    // written by then.
    client->coServerLogin([&] { saved = store().text("JsonDev3_User"); }, false);
    wait();
    EXPECT_NE(saved.find(player->User.guid), std::string::npos);
}

TEST_F(ServerLoginTest, AGuestWhoseSaveIsLostFindsTheServersCopy) {
    // This file lies outside the store and the settings, and so outlasts the loss of both.
    const std::filesystem::path spare = testFolder() / "spare.key";
    keepSpareKeyIn(spare);
    rememberLeftIsland("another");
    start();
    play("500", "7", 3);
    uploadAll();

    client->ServerLogout();
    store().clear();
    settings().clear();
    keepSpareKeyIn(spare);
    // Loads as begin() does but without FirstUserSetting(), so that NeedsServerCopy() judges the
    // player just as the empty store left it.
    player->LoadUserInfoInit();
    DecoDataInfo::Instance()->LoadDecoInfoInit();
    client->coServerLogin([this] { client->GetDecoInfo({}); }, player->NeedsServerCopy());
    wait();
    // Ends the use of the file, which belongs to this test alone.
    keepSpareKeyIn({});
    EXPECT_EQ(owned(), "500 gold, 7 dia, 3 decorations");
    EXPECT_EQ(leftIsland(), "another");
}

TEST_F(ServerLoginTest, APlayerWhomTheServerHasLostGoesOnFromTheDevice) {
    start();
    play("500", "7", 3);
    player->Ledger.mails = {1, 2};
    // The numbers run against each other: puzzles 1, 2 and 3 get serverIdx 3, 2 and 1.
    for (int puzzle : {1, 2, 3}) // the last one that was begun here may be the first on the new server
        SavedParts::Instance().ChangePart(WAS::ServerAPI::PersonalEvent_UPDATE_EVENT, puzzle,
                                          fmt::format(R"({{"serverIdx":{},"id":{}}})", 4 - puzzle, puzzle));
    player->MarkDailyRequestsUnsent(true);
    uploadAll();
    const std::string parts = partsOnServer();

    client->ServerLogout();
    // An empty database, which knows neither the guid nor any part of the island.
    server = std::make_unique<server::WebServer>(testFolder() / "fresh.db");
    ServerInfo::Instance().webServer = server->address();
    start();
    EXPECT_EQ(popup(), "");
    EXPECT_EQ(owned(), "500 gold, 7 dia, 3 decorations");
    EXPECT_TRUE(player->Ledger.mails.empty()) << "those of the new account have the same numbers";
    EXPECT_TRUE(upload());
    EXPECT_FALSE(SavedParts::Instance().HasUnsentParts()) << "or nobody could sign out any more";
    // Each part has to be sent anew, although the old server had them all.
    EXPECT_EQ(partsOnServer(), parts);
}
