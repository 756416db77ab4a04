/*
 * Lets someone try out the game's cameras by hand, each operation passing through the camera
 * manager or a neighbouring singleton. Some toggle according to the state they find, while
 * decorate and openPlace step a number that the component keeps between calls.
 */
#include "tests/gallery/CameraDesk.h"

#include "engine/device/Log.h"
#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/camera/DecoModeCamera.h"
#include "game/camera/FPVCamera.h"
#include "game/camera/GraphicManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/TravelerParams.h"

#include <fmt/format.h>

COMPONENT(CameraDesk)

static CameraManager& cameras() { return *CameraManager::Instance(); }
// Searched anew at each call, so no traveler is held on to after it has left the scenes.
static auto firstTraveler() { return scenes().findFirst<Pebblestone::Actor::BaseActor>(); }

void CameraDesk::meet() {
    LocalUserInfo::Instance()->ClearTutorial(8); // from then on taps meet travelers, too
    UIManager::Instance().Show(
        E_UIType::TargetViewDetailUI,
        UI::UIParamTargetView{.pathInType = TargetViewPathInType::Direct, .baseActor = firstTraveler()});
}

void CameraDesk::menu() {
    cameras().SetCameraView(cameras().CameraView() == CameraViewType::Menu ? CameraViewType::Normal
                                                                           : CameraViewType::Menu);
}

void CameraDesk::decorate() {
    // Goes round 1, 2, 3: after 3 comes 3 % 3 + 1 = 1.
    _area = _area % 3 + 1;
    cameras().ChangeCamera(CameraStateType::DecoMode);
    cameras().get<DecoModeCamera>()->SetNextAreaCamInfo(_area, false);
}

void CameraDesk::ride() {
    FPVCamera& camera = *cameras().get<FPVCamera>();
    // A second call during the ride ends it, so no second seat is made.
    if (cameras().CurrentCamera() == &camera) return camera.EndTargetView();
    // As a child of the traveler the seat moves along with it, 2.4 above its origin. The camera
    // also receives the call that destroys the seat, as nothing here keeps it.
    Object& seat = Object::make("seat", &firstTraveler()->object());
    seat.transform().setLocalPosition({0, 2.4f, 0});
    camera.StartTargetView(seat, {&seat, &Object::destroy});
}

void CameraDesk::openPlace() { cameras().ChangeBasicCloudPos(++_places); }

void CameraDesk::sparkle() {
    // Flipped before the update, which is what makes the cameras take up the new value.
    GraphicManager::Instance().graphicOption().IsSpecialEffect ^= true;
    cameras().UpdateSpecialEffects();
}

void CameraDesk::mark() {
    PlaceCameraData& sketch = *get<PlaceCameraData>();
    sketch.AddColumnInfo();
    // Writes out the whole list each time, not just the latest column.
    for (const CameraColumnParam& column : sketch.paramInfoList)
        for (const CameraColumInfo& point : column.points)
            log(Level::Info, fmt::format(R"(positionX="{:.2f}" z="{:.2f}" y="{:.2f}" rotation="{:.1f} {:.1f} 0")",
                                         column.positionX, point.z, point.y, point.rotation.x, point.rotation.y));
}

void CameraDesk::home() {
    cameras().ToggleBokeh(false);
    cameras().cameraMoveController->MoveDefaultCameraView(true, CameraStateType::Normal);
}
