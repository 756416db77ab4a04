/*
 * Sets up a scene with travel places, camera, weather and cut-scenes for the tests that derive
 * from it. The scene is opened by a member initialiser, so it exists before the constructor body
 * loads the places and opens the first one. Tests open more places with open() and ask
 * playerHasAll() whether the player has control.
 */
#pragma once

#include "engine/nav/Navigation.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TouchManager.h"
#include "game/data/CSVDataManager.h"
#include "game/economy/TravelAreaController.h"
#include "game/scenery/TravelPlace.h"
#include "game/scenery/cutscenes/CutSceneController.h"
#include "tests/game/ui/UITest.h"

/// The places of the game with their camera and the player of cut-scenes, but without a player.
class WorldTest : public UITest {
protected:
    WorldTest() {
        for (const auto& [id, row] : CSVDataManager::Instance().TravelPlaceDataDic()) places._LoadTravelPlace(*row);
        screens->startBackground->hide();
        open(1);
    }
    ~WorldTest() override {
        scenes().close(world.name());
        wait(0.1f);
        navigation().clear();
    }

    // Static, as it runs while the fixture is still being built. The scene must be active before
    // the template is made, since make() gets no parent here.
    static Object& openWorld() {
        Object& world = scenes().open("world test");
        scenes().setActive(world.name());
        testTemplate("world-test", R"(
            <object>
                <CSVDataManager/> <TouchManager/> <TravelAreaController/> <actor-world/> <GamePlayManager/> <WeatherController/>
                <object name="player"><CutSceneController/></object>
                <world-camera/> <clouds/>
            </object>)")
            ->make();
        return world;
    }
    /// As a save with so many areas does.
    void open(int last) {
        // Starts from 1 each time, so open(3) goes through 1, 2 and 3 again, whatever was open
        // before.
        for (int id = 1; id <= last; id++) {
            places._OpenTravelPlace(id, false);
            places._OpenTravelArea(id, false);
        }
        places.CurrentPlaceInitData();
        cameras.SyncData();
    }
    bool playerHasAll() const {
        // The touch check comes last because it plays frames; it is skipped when one of the others
        // fails.
        return screens->uiCanvas->enabled() && cameras.mainCamera()->enabled() && touchesCount();
    }
    bool touchesCount() const {
        int begun = 0;
        Callback<void(TouchType, Vec2, Vec2)> count([&](TouchType, Vec2, Vec2) { begun++; });
        TouchManager::Instance()->TouchBegin.add(count);
        for (Touch::Phase phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
            input().feedTouch(0, phase, {360, 640});
            wait(0.05f);
        }
        // The callback refers to a local counter and must be gone before this returns.
        TouchManager::Instance()->TouchBegin.remove(count);
        return begun > 0;
    }

    // Must stay above the three below, which are looked up in it.
    Object& world = openWorld();
    TravelAreaController& places = *world.find<TravelAreaController>();
    CameraManager& cameras = *world.find<CameraManager>();
    CutSceneController& cutScenes = *world.find<CutSceneController>();
};
