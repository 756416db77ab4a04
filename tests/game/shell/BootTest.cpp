#include "engine/app/App.h"
#include "engine/fields/Json.h"
#include "engine/net/HttpThread.h"
#include "engine/store/Store.h"
#include "game/net/ServerInfo.h"
#include "game/platform/AdManager.h"
#include "game/platform/PlatformManager.h"
#include "game/platform/Platform_Editor.h"
#include "game/platform/PushNotiManager.h"
#include "game/shell/BTSProcessor.h"
#include "game/shell/GameTimer.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "server/WebServer.h"
#include "tests/TestFolder.h"
#include "tests/engine/TestWindow.h"

#include <gtest/gtest.h>

namespace {

/// Nobody knows when it answers.
struct SlowPlatform : Platform_Editor {
    void Login(Done onReturnCallback, bool) override { answer = onReturnCallback; }
    inline static Done answer;
};

struct SignedIn : Platform_Editor {
    SignedIn(std::string id, std::string name)
        : id(std::move(id))
        , name(std::move(name)) {}
    std::string Id() const override { return id; }
    std::string LegacyId() const override { return id.empty() ? "" : "old " + id; }
    std::string NickName() const override { return name; }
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
        AdManager::Instance().Init();
    }
    ~BootTest() override {
        PlatformManager::Instance().SetPlatform(std::make_unique<Platform_Editor>());
        UIManager::Instance().RemoveAll();
        GameTimer::Instance().StopSyncServerTime();
        store().clear();
        world.destroyNow();
    }

    void enter(std::string_view step) {
        Component& added = Object::make("boot", &world).add(componentType(step));
        dynamic_cast<BTSProcessor&>(added).Enter([this] { timesLeft++; });
    }
    static void pass(float seconds) {
        for (int frames = int(seconds * 10); frames > 0; frames--) {
            httpThread().waitForAll();
            runFrame(0.1f, Drawing::Off);
        }
    }

    server::WebServer server{testFolder() / "boot.db"};
    Object& world = Object::make("world");
    int timesLeft = 0;
};

} // namespace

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

TEST_F(BootTest, ASaveFollowsItsPlayerToAnotherAccount) {
    struct Case {
        const char *savedId, *savedLegacyId, *savedName; ///< what the save belongs to
        const char *id, *name;                           ///< who is signed in
        const char* idAfter;
        bool changes;
    };
    PlatformManager& platform = PlatformManager::Instance();
    DataObject::User& user = LocalUserInfo::Instance()->User;
    for (const Case& c : std::initializer_list<Case>{{"", "", "", "pim", "Pim", "pim", false},
                                                     {"pim", "", "", "", "", "pim", false},
                                                     {"pim", "", "Pim", "pim", "Pim", "pim", false},
                                                     {"before", "old pim", "", "pim", "Pim", "before", false},
                                                     {"before", "", "Pim", "pim", "Pim", "pim", true},
                                                     {"UnknownID", "", "", "pim", "Pim", "pim", true},
                                                     {"UnknownID", "", "", "", "", "", false}}) {
        platform.SetPlatform(std::make_unique<SignedIn>(c.id, c.name));
        platform.changePlatformId = false;
        user = {.first_login = 1, .platformuserid = c.savedId, .legacyid = c.savedLegacyId, .nickName = c.savedName};
        store().set("JsonDev3_User", toJson(user));
        enter("LoadUserInfo");
        EXPECT_EQ(user.platformuserid, c.idAfter) << c.savedId << " for " << c.id;
        EXPECT_EQ(platform.changePlatformId, c.changes) << c.savedId << " for " << c.id;
        pass(1);
    }
    EXPECT_EQ(timesLeft, 7);
}
