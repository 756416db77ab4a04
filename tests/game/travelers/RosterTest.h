/*
 * Builds the small world that tests about travelers run in: canvas, controllers, camera and actor
 * world come from templates, a few frames run, and the player then gets the first traveler. The
 * traveler controller is left uninitialised, so that a test can put more records in the save
 * before it calls start() or startWith(). The destructor compares fault counts, so a fault raised
 * during a test fails it.
 */
#pragma once

#include "engine/object/Guard.h"
#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/camera/CameraManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/LandmarkController.h"
#include "game/shop/ShopManager.h"
#include "game/travelers/TravelerInviteController.h"
#include "game/ui/UIManager.h"
#include "tests/engine/TestWindow.h"
#include "tests/game/TestTemplate.h"
#include "tests/game/economy/EconomyTest.h"

/// A player with the first traveler and four open areas, in a world that has a camera and screens but no land.
class RosterTest : public EconomyTest {
protected:
    RosterTest() {
        testWindow();
        Asset<Template>::find("ui-canvas")->make(&world);
        testTemplate("roster-test", R"(
            <object>
                <TouchManager/> <ShopManager/> <LandmarkController/> <TravelerInviteController/>
                <object name="placeCameraData">
                    <PlaceCameraData camPosRange="4 6 4 8"><cameraBaseData cameraPos="0 24 -35" cameraRot="34 0 0"/></PlaceCameraData>
                </object>
                <world-camera/> <actor-world/>
            </object>)")
            ->make(&world);
        wait(0.1f);
        CameraManager::Instance()->SyncData();
        // Set directly, so no area has to be unlocked through play.
        areas._lastOpenId = 4;
        player.CheckFirstTraveler();
    }
    ~RosterTest() override {
        EXPECT_EQ(faultCount(), _faults);
        UIManager::Instance().RemoveAll();
    }

    void start() { static_cast<IGameController&>(travelers).Init(); }
    /// With these in the save besides the first.
    void startWith(std::initializer_list<int> ids) {
        // Every record is saved before start(), so Init() meets the complete save.
        for (int id : ids) player.SaveLocalTravelerData(id, row(id));
        start();
    }
    // Whole frames only: 0.1 s runs 6 of them, and anything under 1/60 s runs none.
    static void wait(float seconds) {
        for (int frames = int(seconds * 60); frames > 0; frames--) runFrame(1 / 60.f, Drawing::Off);
    }
    static CSVData::TravelerData& row(int id) { return *CSVDataManager::Instance().GetTravelerData(id); }
    // A reference into the save, so a test can change a record in place; the id must have been
    // saved before.
    DataObject::LocalTravelerData& record(int id) { return *player.GetLocalTravelerData(id); }

    TravelerController& travelers = *TravelerController::Instance();
    InventoryController& items = *InventoryController::Instance();

private:
    // Initialised before the constructor's body, so faults raised while the world is being built
    // count too.
    int _faults = faultCount();
};
