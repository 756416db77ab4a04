/*
 * Passes the camera's requests on to the managers of actors, travel areas and clouds, and keeps no
 * state of its own. holdDetail stops the check of detail and resumeDetail starts it again, so a
 * caller of holdDetail or showInFull has to resume later. The cloud methods share moveClouds and
 * differ in where the count comes from and how long the move takes.
 */
#include "game/camera/ViewedWorld.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/camera/CameraManager.h"
#include "game/economy/TravelAreaController.h"
#include "game/scenery/NotMoveCloudBox.h"
#include "game/scenery/TravelPlace.h"

// Where the camera asks the world.

using Pebblestone::Actor::BaseActor;

void ViewedWorld::seenFrom(const CameraMoveData& view) {
    InteractiveObjectManager::Instance().CheckIntersectArea(view);
}
void ViewedWorld::holdDetail() { InteractiveObjectManager::Instance().StopCheckActorLOD(); }
void ViewedWorld::resumeDetail() { InteractiveObjectManager::Instance().StartCheckActorLOD(0); }

// The actor must not be null: its current nav group chooses what is forced.
void ViewedWorld::showInFull(Ref<BaseActor> actor) {
    holdDetail();
    InteractiveObjectManager::Instance().ForceLODLevel(actor->CurNavGroupId());
}

Ref<BaseActor> ViewedWorld::actorOf(const Object& target) { return target.get<BaseActor>(); }

/// A scene without places says itself how it is seen.
void CameraManager::UpdateCameraDataByOpenPlace() {
    Ref<TravelPlace> place = TravelAreaController::Instance()->GetCurrentPlace();
    UpdateCameraDataByOpenPlace(place ? place->placeCameraData : scenes().findFirst<PlaceCameraData>());
}

// A scene without a NotMoveCloudBox is left as it is.
static void moveClouds(int placeCnt, float seconds) {
    if (auto clouds = scenes().findFirst<NotMoveCloudBox>()) clouds->MakeRoom(placeCnt, seconds);
}

void CameraManager::SetBasicCloudPos() { moveClouds(TravelAreaController::Instance()->OpenTravelPlaceCount(), 0); }

void CameraManager::ChangeBasicCloudPos(int placeCnt) { moveClouds(placeCnt, cloudMoveTime); }
