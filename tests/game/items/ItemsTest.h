/*
 * Sets up a logged-in player whose controllers all sit on one object, so that a restart can drop
 * and rebuild them together. Tests change the state through these controllers, move the game clock
 * by hand and read the item log straight from the database of the test server.
 */
#pragma once

#include "engine/store/Database.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/economy/TravelAreaController.h"
#include "game/events/EventController.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/CostumeShopDisplayController.h"
#include "game/items/InventoryController.h"
#include "game/items/MailDataController.h"
#include "game/quests/QuestController.h"
#include "game/shop/ShopManager.h"
#include "game/travelers/TravelerController.h"
#include "server/Call.h"
#include "tests/game/data/GivenRows.h"
#include "tests/game/net/ServerTest.h"

/// A player who is logged in and earns some gold, with an inventory and a mailbox.
class ItemsTest : public ServerTest {
protected:
    ItemsTest() {
        EXPECT_TRUE(login());
        makeControllers();
    }

    /// All that was not saved is forgotten.
    void restart() {
        // Waiting comes first, so that calls under way can still reach the server before the
        // controllers are gone.
        wait();
        controllers->destroyNow();
        begin();
        makeControllers();
    }

    void openArea(int id, int level) {
        TravelAreaController& areas = *TravelAreaController::Instance();
        // Adds an entry without looking for an existing one, so each area should be opened once
        // per start. The income is calculated last, as it depends on the areas.
        areas.GetTravelList().emplace_back().SetData(*CSVDataManager::Instance().GetTravelAreaData(id),
                                                     &player->SaveLocalTravelData(id, level));
        areas._lastOpenId = id;
        areas.UpdateTravelAreaCalcInfo();
        money().CalcGoldPerSecond();
    }

    static InventoryController& inventory() { return *InventoryController::Instance(); }
    static MoneyDataController& money() { return *MoneyDataController::Instance(); }
    static double now() { return GameTimer::Instance().CurrentTime(); }
    static std::string dateText(double time) { return server::dateText(time); }
    // The clock jumps without a frame being run, so long waits cost no time.
    static void pass(double seconds) { GameTimer::Instance().StartServerTime(dateText(now() + seconds)); }

    /// What the server has had of the item log since this was last asked.
    std::vector<Json> itemLog() {
        wait(20);
        std::vector<Json> records;
        // Deleting while reading hands each record out once, so a second call returns only what
        // came in between.
        Database(serverFile)
            .run("DELETE FROM logs WHERE api = 'insert_logItem' RETURNING text", {},
                 [&](Database::Row& row) { records.push_back(Json::parse(std::get<std::string>(row[0]))); });
        return records;
    }

private:
    // The fold runs from left to right, so the controllers are added in the order of the list
    // below.
    template <class... Controller> void add() { (controllers->add<Controller>(), ...); }
    void makeControllers() {
        controllers = &Object::make("controllers", world);
        add<GamePlayManager, MoneyDataController, InventoryController, SkillController, BaseCampController,
            TravelAreaController, TravelerController, QuestController, EventController, DecoObjectController,
            ShopManager, MailDataController, CostumeShopDisplayController>();
        inventory().Init();
        money().Init();
        // Without an open area there would be no income, on which many of the expected amounts are
        // based.
        openArea(1, 20);
    }

    Ref<Object> controllers;
};
