/*
 * Takes a place from its template to open land. Reading it moves its camera data to where it
 * stands, and Init sets it back with its areas hidden. DoOpenTravelArea then shows single areas,
 * and OnStartComplete brings in the strolling ground and the spots. ReachAlso takes in the reach
 * of the place before, so the camera's range grows from place to place.
 */
#include "game/scenery/TravelPlace.h"

#include "engine/nav/Navigation.h"
#include "engine/nav/WalkableGround.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/camera/CameraManager.h"
#include "game/scenery/Spots.h"
#include "game/scenery/TravelArea.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(TravelPlace)

void TravelPlace::onRead() {
    startPosition = transform().localPosition();
    Ref<PlaceCameraData> views = object().find<PlaceCameraData>();
    if (!views) return; // its link tells of that
    views->cameraBaseData.cameraPos += startPosition;
    // With the place at x 10 and z 5, a column at x -2 moves to 8, and its point at z 1 moves to
    // 6.
    for (CameraColumnParam& column : views->paramInfoList) {
        column.positionX += startPosition.x;
        for (CameraColumInfo& point : column.points) point.z += startPosition.z;
    }
    for (const Ref<TravelArea>& area : object().findAll<TravelArea>()) {
        area->camPreviewInfo.pos += startPosition;
        area->camInfo.baseInfo.pos += startPosition;
    }
}

void TravelPlace::onFieldsSet() {
    travelAreaDictionary = object().findAll<TravelArea>();
    // The reach begins as this single point; ReachAlso widens it.
    _reach.add(startPosition);
}

// TravelWorld::ReturnTravelArea calls this again for places in use, so it must also undo what
// opening an area has shown.
void TravelPlace::Init(int id) {
    FHLandObject::Init(id);
    _TakeStartPose();
    for (const Ref<TravelArea>& area : travelAreaDictionary)
        if (area) area->object().hide();
    if (wandering) wandering->hide();
    SetTimeLineObjsInit();
    _RemoveOverlapWanderingPointsByPlace(true);
}

Ref<TravelArea> TravelPlace::DoOpenTravelArea(int id) {
    for (const Ref<TravelArea>& area : travelAreaDictionary) {
        if (!area || area->areaId != id) continue;
        area->object().show();
        return area;
    }
    return nullptr;
}

void TravelPlace::OnStartComplete(bool updateGraph) {
    if (wandering) wandering->show();
    startSpotsOf(*this);
    if (!updateGraph) return;
    UpdateGraphData();
    _RemoveOverlapWanderingPointsByPlace(false);
}

// Where guests can walk

void TravelPlace::UpdateGraphData() {
    // Only the box around shown ground is refreshed. Empty bounds are left out, and without any
    // ground nothing happens.
    Bounds all;
    for (const Ref<WalkableGround>& ground : object().findAll<WalkableGround>(Hidden::Skip))
        if (!ground->bounds().empty()) all.add(ground->bounds());
    if (!all.empty()) navigation().refresh(all);
}

void TravelPlace::LoadGraphData(bool isInit) {
    navigation().refresh();
    if (isInit) navigation().finish();
}

void TravelPlace::_RemoveOverlapWanderingPointsByPlace(bool isInit) {
    auto player = LocalUserInfo::Instance();
    if (!player || (isInit && !player->IsOpenedArea(_id))) return;
    // A place that is already listed was dealt with before, so it is neither removed nor saved
    // again.
    if (std::ranges::count(player->Wandering.PlaceIdList, _id) > 0) return;
    InteractiveObjectManager::Instance().RemoveOverlapWanderingPointsByPlace(_id);
    player->SaveLocalTravelUnusableWanderingPlaceData(_id);
}

// Where the camera flies

void TravelPlace::AddPlaceCameraData() { CameraManager::Instance()->AddPlaceCameraData(placeCameraData); }
void TravelPlace::RemovePlaceCameraData() { CameraManager::Instance()->RemovePlaceCameraData(placeCameraData); }

void TravelPlace::ReachAlso(const TravelPlace& previous) {
    _reach.add(previous._reach);
    const CameraMoveData& view = placeCameraData->cameraBaseData;
    // Follows the line of sight down to height 0. From height 10 with ahead (0, -0.5, 0.87) the
    // factor is -20, so the point seen lies 17.4 further along z. The view must not be level, or
    // ahead.y would be 0.
    const Vec3 ahead = view.cameraFoward(), seen = view.cameraPos - ahead * (view.cameraPos.y / ahead.y);
    // With a reach from x 0 to 30 and the point seen at x 10, before is 10 and beyond 20. Divided
    // by a level share of 0.87 they become about 11.5 and 23.
    const Vec3 before = seen - _reach.min, beyond = _reach.max - seen;
    // A range counts along the line of sight, of which only a part lies along the ground.
    placeCameraData->camPosRange = Vec4{before.x, before.z, beyond.x, beyond.z} * (1 / length(ahead.xz()));
}
