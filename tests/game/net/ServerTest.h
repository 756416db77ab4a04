/*
 * Gives each test a game world and a web server with a database of its own, joined by real
 * requests, and helpers to log in, upload, click and read the popup. Requests travel on the HTTP
 * thread while their answers are dealt with in frames, so wait() alternates the two, and the
 * helpers that send something end in it. The store and the online switch are shared by all tests,
 * so the destructor puts them back.
 */
#pragma once

#include "engine/app/App.h"
#include "engine/net/HttpThread.h"
#include "engine/net/Transfer.h"
#include "engine/object/Guard.h"
#include "engine/store/Store.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/ServerInfo.h"
#include "game/net/WASServerClient.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "server/WebServer.h"
#include "tests/engine/TestWindow.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

/// A device with its player, and a server of its own. A fault is a failure.
class ServerTest : public testing::Test {
protected:
    ServerTest() {
        testWindow();
        Localization::Instance().Init();
        // Counts through the whole run, so that no two tests share a database.
        static int number = 0;
        serverFile = testFolder() / ("server" + std::to_string(number++) + ".db");
        server = std::make_unique<server::WebServer>(serverFile);
        world = &testTemplate("a-device", "<object>"
                                          "<GameTimer/><LocalUserInfo/><DecoDataInfo/><ServerInfo/>"
                                          "<WASServerClient/><ui-canvas/></object>")
                     ->make();
        // ServerInfo comes with the world made above, and needs the address before anyone logs in.
        ServerInfo::Instance().webServer = server->address();
        client = &WASServerClient::Instance();
        begin();
    }
    ~ServerTest() override {
        world->destroyNow();
        // Comes after the end of the world, so that nothing saved on the way out is left for the
        // next test.
        store().clear();
        setOnline(true);
        EXPECT_EQ(faultCount(), faults);
    }

    /// As the boot does, but for the login.
    void begin() {
        player = LocalUserInfo::Instance();
        player->LoadUserInfoInit();
        DecoDataInfo::Instance()->LoadDecoInfoInit();
        if (player->IsFirstLoginUser()) player->FirstUserSetting();
    }
    /// Until nothing is asked any more.
    static void wait(int frames = 60) {
        // An answer may lead to another request, so each frame is preceded by a wait for the
        // thread; 60 rounds carry a whole chain through.
        for (; frames > 0; frames--) {
            httpThread().waitForAll();
            runFrame(1 / 60.f, Drawing::Off);
        }
    }
    bool login() {
        client->coServerLogin({}, false);
        wait();
        return client->IsConnectNetwork();
    }
    /// Whether the server has the save now.
    bool upload() {
        // Shared, because the callback may run after this call has returned; false is the result
        // if it doesn't run at all.
        auto isSaved = std::make_shared<bool>();
        client->UpdateUserInfo([isSaved](bool saved) { *isSaved = saved; });
        wait();
        return *isSaved;
    }
    void click(E_UIType screen, const char* button) {
        // Leaves before the screen is used if it isn't up; the test itself goes on.
        ASSERT_TRUE(UIManager::Instance().IsActivated(screen)) << enumName(screen);
        UIManager::Instance().GetUI(screen)->object().find(button)->get<Button>()->click();
        wait();
    }
    void confirm() { click(E_UIType::CommonPopUpUI, "_confirmBtn"); }
    static std::string text(const char* key) { return Localization::Instance().GetLocalText(key); }
    std::string popup() const {
        auto open = UIManager::Instance().GetUI(E_UIType::CommonPopUpUI);
        return open && open->IsActivated() ? open->object().find("_detailTxt")->get<Text>()->text() : "";
    }

    // Read before the constructor's body runs, so faults during the set-up count as well.
    int faults = faultCount();
    std::filesystem::path serverFile;
    std::unique_ptr<server::WebServer> server;
    Ref<Object> world;
    Ref<WASServerClient> client;
    Ref<LocalUserInfo> player;
};
