#pragma once

#include "engine/app/App.h"
#include "engine/net/HttpThread.h"
#include "engine/object/Guard.h"
#include "engine/store/Store.h"
#include "engine/ui/Text.h"
#include "game/framework/localization/Localization.h"
#include "game/net/ServerInfo.h"
#include "game/net/WASServerClient.h"
#include "game/shell/GameTimer.h"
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
        static int number = 0;
        server = std::make_unique<server::WebServer>(testFolder() / ("server" + std::to_string(number++) + ".db"));
        world = &testTemplate("a-device", "<object>"
                                          "<GameTimer/><LocalUserInfo/><DecoDataInfo/><ServerInfo/>"
                                          "<WASServerClient _timeOut='1'/><ui-canvas/></object>")
                     ->make();
        ServerInfo::Instance().webServer = server->address();
        client = &WASServerClient::Instance();
        begin();
    }
    ~ServerTest() override {
        world->destroyNow();
        Localization::Instance().object().destroyNow();
        store().clear();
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
    void wait(int frames = 60) {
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
    std::string popup() const {
        auto open = UIManager::Instance().GetUI(E_UIType::CommonPopUpUI);
        return open && open->IsActivated() ? open->object().find("_detailTxt")->get<Text>()->text() : "";
    }

    int faults = faultCount();
    std::unique_ptr<server::WebServer> server;
    Ref<Object> world;
    Ref<WASServerClient> client;
    Ref<LocalUserInfo> player;
};
