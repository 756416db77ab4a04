/*
 * Sets up a played game for UI tests, with no server. The member initialisers build the world and
 * its controllers before the constructor body runs, so world has to stay declared ahead of the
 * members that are added to it.
 */
#pragma once

#include "engine/net/Transfer.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "tests/game/TestTemplate.h"
#include "tests/game/ui/UITest.h"

/// The screens while the game is played by somebody who has 100 gold.
class PlayedUITest : public UITest {
protected:
    PlayedUITest() {
        setOnline(false);
        player.User.gold = "100";
        world.add<InventoryController>();
        money.Init();
        game.StartGame();
    }
    ~PlayedUITest() override {
        // The screens go before the world does, and the connection is put back last for the tests
        // that follow.
        screens->RemoveAll();
        world.destroyNow();
        setOnline(true);
    }

    /// On the canvas.
    Object& build(const std::string& text) {
        // A running number gives each text a template name of its own.
        static int count = 0;
        return testTemplate("played-" + std::to_string(++count), text)->make(canvas);
    }

    Object& world = Object::make("world");
    GamePlayManager& game = world.add<GamePlayManager>();
    LocalUserInfo& player = world.add<LocalUserInfo>();
    MoneyDataController& money = world.add<MoneyDataController>();
};
