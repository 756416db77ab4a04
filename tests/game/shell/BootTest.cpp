/*
 * Plays the steps of the game's start against a real web server with a database in the test
 * folder. The fixture builds the world with the user, the server's address and the loading screen;
 * enter() starts a single step and pass() runs frames until its answers are in. The platform is
 * swapped to decide who is signed in, and the store is filled beforehand to decide whose save is
 * found. What counts afterwards is how often a step was left, what the user data holds and which
 * popup is open.
 */
#include "engine/app/App.h"
#include "engine/device/Log.h"
#include "engine/fields/Json.h"
#include "engine/net/HttpThread.h"
#include "engine/store/Store.h"
#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/ServerAPI.h"
#include "game/net/ServerInfo.h"
#include "game/net/WASServerClient.h"
#include "game/platform/PlatformManager.h"
#include "game/platform/Platform_Editor.h"
#include "game/platform/Platform_IOS.h"
#include "game/platform/PushNotiManager.h"
#include "game/shell/Bootstrap.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedParts.h"
#include "game/ui/UIManager.h"
#include "server/Call.h"
#include "server/WebServer.h"
#include "tests/TestFolder.h"
#include "tests/engine/TestWindow.h"
#include "tests/game/TestTemplate.h"
#include "tests/game/platform/FakeApple.h"

#include <gtest/gtest.h>

namespace {

/// Nobody knows when it answers.
struct SlowPlatform : Platform_Editor {
    void Login(Done onReturnCallback, bool) override { answer = onReturnCallback; }
    // Static, because the platform itself is given away to the manager while the test still has to
    // answer.
    inline static Done answer;
};

// Signs in as whoever the test names. The legacy id is derived, "pim" having "old pim", and the
// name serves as token too.
struct SignedIn : Platform_Editor {
    SignedIn(std::string id, std::string name)
        : id(std::move(id))
        , name(std::move(name)) {}
    std::string Id() const override { return id; }
    std::string LegacyId() const override { return id.empty() ? "" : "old " + id; }
    std::string NickName() const override { return name; }
    std::string Token() const override { return name; }
    std::string id, name;
};

class BootTest : public ::testing::Test {
protected:
    BootTest() {
        testWindow();
        world.add<LocalUserInfo>();
        world.add<PushNotiManager>();
        world.add<DecoDataInfo>();
        world.add<ServerInfo>().webServer = server.address();
        Asset<Template>::find("ui-canvas")->make(&world);
        UIManager::Instance().Show(E_UIType::BTSLoadingUI);
        LocalUserInfo::Instance()->setTerms(true);
    }
    // Platform, store and settings are put back by hand, so that the next test doesn't start with
    // this one's account or save.
    ~BootTest() override {
        PlatformManager::Instance().SetPlatform(std::make_unique<Platform_Editor>());
        WASServerClient::Instance().object().destroyNow();
        UIManager::Instance().RemoveAll();
        GameTimer::Instance().StopSyncServerTime();
        store().clear();
        settings().clear();
        world.destroyNow();
    }

    // Adds the step by the name of its component type. The cast throws if that type is no
    // BTSProcessor, and timesLeft goes up when the step reports that it is done.
    void enter(std::string_view step) {
        Component& added = Object::make("boot", &world).add(componentType(step));
        dynamic_cast<BTSProcessor&>(added).Enter([this] { timesLeft++; });
    }
    // Waits for the network thread before each frame, so an answer doesn't depend on the speed of
    // the machine. Time is cut to tenths: 0.2 gives two frames, and less than 0.1 gives none.
    static void pass(float seconds) {
        for (int frames = int(seconds * 10); frames > 0; frames--) {
            httpThread().waitForAll();
            runFrame(0.1f, Drawing::Off);
        }
    }

    // Declared before the world, since the constructor needs its address, and destroyed after it.
    server::WebServer server{testFolder() / "boot.db"};
    Object& world = Object::make("world");
    int timesLeft = 0;
};

} // namespace

TEST_F(BootTest, TheBarRisesWithTheSteps) {
    std::vector<int> percents;
    // Rounded and not cut off, as a value such as 0.52 may be stored slightly below and would turn
    // into 51.
    world.find<Slider>()->changed.add([&](float value) { percents.push_back(int(std::lround(value * 100))); });
    std::ifstream file("content/templates/scenes/loading.xml"); // other tests put their own in its place
    auto scene = testTemplate("the-real-boot", std::string(std::istreambuf_iterator(file), {}));
    Object& steps = scene->prototype().find("bootstrap")->copy(&world);
    steps.get<Bootstrap>()->Init([this] { timesLeft++; });
    pass(5);
    // The list is exact: a percentage that came twice, or went back, would fail here as well.
    EXPECT_EQ(percents, (std::vector{10, 15, 20, 30, 40, 50, 52, 55, 59, 60, 63, 65, 70, 75, 80, 82, 84, 90, 95, 100}));
    EXPECT_EQ(timesLeft, 1);
}

TEST_F(BootTest, ANoticeInForceEndsTheBoot) {
    clocks().play(1772712000); // in 2026; played, the device only tells what it would open
    struct Case {
        std::string file;
        const char* opens; ///< by its button; none when the boot goes on
    };
    auto now = [](const std::string& more) {
        return R"({"start_time":"2001-01-01","end_time":"2999-01-01","button_type":3,)" + more + "}";
    };
    std::string over = R"({"start_time":"2001-01-01","end_time":"2001-01-02"})";
    // A notice that is over, can't be read or is meant for another "os" lets the boot go on. Of
    // two in force the first one counts. With an empty address, or one that starts with file or
    // mailto, the notice still stops the boot, but its button opens nothing.
    for (const Case& c : std::initializer_list<Case>{
             {"[" + over + "]"},
             {"[{ broken"},
             {"[" + now(R"("os":2)") + "]"},
             {"[" + over + "," + now(R"("button_url":"https://a")") + "," + now(R"("button_url":"https://b")") + "]",
              "https://a"},
             {"[" + now(R"("button_url":"")") + "]", ""},
             {"[" + now(R"("button_url":"file:///etc")") + "]", ""},
             {"[" + now(R"("button_url":"mailto:a@b")") + "]", ""}}) {
        SCOPED_TRACE(c.file);
        timesLeft = 0;
        server.mishaps.add("dev_maintenance_notice", c.file);
        enter("ServerNoticeCheck");
        pass(1);
        // A null in opens means the step is left; an empty text means it is held up all the same.
        EXPECT_EQ(timesLeft, c.opens ? 0 : 1);
        if (!c.opens) continue;
        std::string opened;
        // Keeps the last word of each logged line, which is the address; a line without a space is
        // kept whole.
        setLogListener([&](Level, const std::string& line) { opened += line.substr(line.rfind(' ') + 1); });
        world.find("_confirmBtn")->get<Button>()->click();
        // The listener writes to a local text, so it has to go before the text does.
        setLogListener(nullptr);
        EXPECT_EQ(opened, c.opens);
        // Otherwise the next case could find the button of this popup.
        UIManager::Instance().CloseDestory(E_UIType::CommonPopUpUI);
    }
}

// The limit lies between 29 and 31 seconds. A refusal in time still leaves the step, while an
// answer after the popup has come is ignored, even a good one.
TEST_F(BootTest, TheSignInHasHalfAMinute) {
    PlatformManager::Instance().SetPlatform(std::make_unique<SlowPlatform>());
    enter("PlatformLogin");
    pass(29);
    EXPECT_FALSE(UIManager::Instance().IsOpen(E_UIType::CommonPopUpUI));
    SlowPlatform::answer(false); // one can play without such an account
    pass(0.1f);
    EXPECT_EQ(timesLeft, 1);

    enter("PlatformLogin");
    pass(31);
    EXPECT_TRUE(UIManager::Instance().IsOpen(E_UIType::CommonPopUpUI));
    SlowPlatform::answer(true);
    pass(1);
    EXPECT_EQ(timesLeft, 1) << "too late";
}

// The id is compared first, then the legacy id, then the name. "before" with "old pim" is known by
// its legacy id and keeps its id; "before" with only the name Pim takes the id "pim" and sets
// changePlatformId. Bram's save matches pim in nothing, so it is put away and the id is emptied.
TEST_F(BootTest, ASaveFollowsItsPlayerToAnotherAccount) {
    struct Case {
        const char *savedId, *savedLegacyId, *savedName; ///< what the save belongs to
        const char *id, *name;                           ///< who is signed in
        const char* idAfter;
        bool changes, keepsSave = true;
    };
    PlatformManager& platform = PlatformManager::Instance();
    DataObject::User& user = LocalUserInfo::Instance()->User;
    // Of an island without an account only the server can tell whose it is.
    for (const Case& c : std::initializer_list<Case>{{"", "", "", "pim", "Pim", "", false},
                                                     {"pim", "", "", "", "", "pim", false},
                                                     {"pim", "", "Pim", "pim", "Pim", "pim", false},
                                                     {"before", "old pim", "", "pim", "Pim", "before", false},
                                                     {"before", "", "Pim", "pim", "Pim", "pim", true},
                                                     {"UnknownID", "", "", "pim", "Pim", "", false},
                                                     {"UnknownID", "", "", "", "", "", false},
                                                     {"bram", "", "Bram", "pim", "Pim", "", false, false}}) {
        platform.SetPlatform(std::make_unique<SignedIn>(c.id, c.name));
        // The manager lives on from case to case, so the flag of the one before has to be cleared.
        platform.changePlatformId = false;
        user = {.first_login = 1, .platformuserid = c.savedId, .legacyid = c.savedLegacyId, .nickName = c.savedName};
        store().set("JsonDev3_User", toJson(user));
        // Quest 7 marks the save: finding it again shows that the save was kept.
        store().set("JsonDev3_Quest", R"({"questId":7})");
        enter("LoadUserInfo");
        // Two frames show what the device decides by itself; the longer wait below lets the step
        // finish.
        pass(0.2f); // until the server is asked
        EXPECT_EQ(user.platformuserid, c.idAfter) << c.savedId << " for " << c.id;
        EXPECT_EQ(platform.changePlatformId, c.changes) << c.savedId << " for " << c.id;
        EXPECT_EQ(LocalUserInfo::Instance()->Quest.questId == 7, c.keepsSave) << c.savedId << " for " << c.id;
        pass(2);
    }
    EXPECT_EQ(timesLeft, 8);
}

TEST_F(BootTest, TheIslandOfAnotherAccountWaitsForIt) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    store().set("JsonDev3_User", toJson(DataObject::User{
                                     .first_login = 1, .platformuserid = server::digest("bram"), .nickName = "bram"}));
    store().set("JsonDev3_Quest", R"({"questId":7})"); // played without a network, and not sent yet
    store().set("Puzzle_Unsent_1_1", std::string("{}"));
    // The order matters: pim must see neither the quest nor the unsent puzzle, and bram must then
    // get both back, so they may be set aside but not deleted.
    for (const char* owner : {"pim", "bram"}) {
        PlatformManager::Instance().SetPlatform(std::make_unique<SignedIn>(server::digest(owner), owner));
        enter("LoadUserInfo");
        pass(3);
        EXPECT_EQ(player.Quest.questId == 7, owner == std::string("bram"));
        EXPECT_EQ(bool(SavedParts::Instance().FindPart(WAS::ServerAPI::PersonalEvent_UPDATE_EVENT, 1)),
                  owner == std::string("bram"));
    }
}

TEST_F(BootTest, ASaveFollowsItsPlayerToAnAppleId) {
    FakeApple::install();
    iOSUserManager::Instance().DoLogInWithApple({});
    PlatformManager::Instance().SetPlatform(std::make_unique<Platform_IOS>());
    store().set("JsonDev3_User", toJson(DataObject::User{.first_login = 1, .platformuserid = "before"}));
    enter("LoadUserInfo");
    pass(0.2f);
    const DataObject::User& user = LocalUserInfo::Instance()->User;
    // Checks both at once: the id and the legacy id have each become "pim".
    EXPECT_EQ(user.platformuserid + user.legacyid, "pimpim");
    // Reads the flag and resets it in one go, as it would outlast this test.
    EXPECT_TRUE(std::exchange(PlatformManager::Instance().changePlatformId, false));
    FakeApple::remove();
}
