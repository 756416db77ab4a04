/*
 * Sets up a small world with the player's saved state, the decorations and the controllers they
 * work with, at a fixed server time. The constructor loads nothing, so a derived fixture or a test
 * calls load() itself.
 */
#pragma once

#include "engine/app/App.h"
#include "engine/store/Store.h"
#include "engine/store/StoreFile.h"
#include "game/data/CSVDataManager.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/net/WASServerClient.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "tests/game/data/GivenRows.h"

#include <gtest/gtest.h>

/// A player on this device, with the controllers whom the rules of the saved state ask.
class StateTest : public testing::Test {
protected:
    // Declared first because the references below are initialised from it; they are valid until
    // the world is destroyed.
    Object& world = Object::make("world");
    LocalUserInfo& player = world.add<LocalUserInfo>();
    DecoDataInfo& deco = world.add<DecoDataInfo>();
    GamePlayManager& game = world.add<GamePlayManager>();
    MoneyDataController& money = world.add<MoneyDataController>();

    StateTest() {
        GameTimer::Instance().StartServerTime("2026-03-05 12:00:00");
        world.add<InventoryController>();
        world.add<EventController>();
        world.add<DecoObjectController>();
    }
    ~StateTest() override {
        // The world goes before the store is cleared, so that none of its components can leave
        // something behind for the next test.
        world.destroyNow();
        store().clear();
    }

    void load() {
        player.LoadUserInfoInit();
        deco.LoadDecoInfoInit();
    }
    /// The text of a bucket after this frame, "" for none.
    std::string saved(std::string_view bucket) {
        // Changes are written out first, or the text would be that of an earlier save.
        saveStores();
        return store().text(SaveBuckets::keyOf(bucket));
    }
};
