/*
 * Keeps the places and areas by id, and opens, hides and previews them. A place is built from its
 * table row when it is first asked for, and later lookups give the same object. Opening enters it
 * in the opened maps, on which the count, the current place and the event timelines rest. Loading
 * the home, a friend's or the decorating world only shows objects and leaves those maps alone.
 * CurrentPlaceInitData relies on the places being open already.
 */
#include "game/scenery/TravelWorld.h"

#include "engine/template/Template.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/camera/NormalCamera.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelPlaceData.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/ResourceManager.h"
#include "game/scenery/AreaOpening.h"
#include "game/scenery/TravelArea.h"
#include "game/scenery/TravelAreaPreview.h"
#include "game/scenery/TravelPlace.h"
#include "game/scenery/cutscenes/CutSceneController.h"
#include "game/scenery/motion/SplinePathChanger.h"
#include "game/state/LocalUserInfo.h"

static constexpr int firstPlace = 1, arrivalPlace = 3;

// The map is sorted, so the result comes in rising order of ids.
template <class T> static std::vector<T> allOf(const std::map<int, T>& byId) {
    std::vector<T> all;
    for (const auto& [id, one] : byId) all.push_back(one);
    return all;
}

static int placeOfArea(int areaId) {
    auto row = CSVDataManager::Instance().GetTravelAreaData(areaId);
    // An area without a row gives 0, and GetTravelPlace then finds nothing as long as no place has
    // that id.
    return row ? row->place_id : 0;
}

// What is there

Ref<TravelPlace> TravelWorld::GetTravelPlace(int id) {
    auto known = _travelPlaceDic.find(id);
    if (known == _travelPlaceDic.end()) return nullptr;
    // The row is taken out before the build, so a place is built at most once. If its template has
    // no TravelPlace, later calls get null without another try.
    if (auto row = std::exchange(known->second.row, nullptr)) known->second.made = _MakePlace(*row);
    return known->second.made;
}

Ref<TravelArea> TravelWorld::GetTravelArea(int id) {
    // This may build the place, so it also finds areas that aren't open yet.
    if (Ref<TravelPlace> place = GetTravelPlace(placeOfArea(id)))
        for (const Ref<TravelArea>& area : place->travelAreaDictionary)
            if (area && area->areaId == id) return area;
    return nullptr;
}

Ref<TravelArea> TravelWorld::GetOpenedTravelArea(int id) const {
    return _openedTravelAreaDic.contains(id) ? _openedTravelAreaDic.at(id) : nullptr;
}

std::vector<Ref<TravelPlace>> TravelWorld::GetOpenedTravelPlaceList() const { return allOf(_openedTravelPlaceDic); }

int TravelWorld::GetLastOpenendTravelPlaceId() const {
    // The highest id decides, not the time of opening. With areas 2 and 7 open it is the place of
    // 7, even if 2 was opened later.
    return _openedTravelAreaDic.empty() ? firstPlace : placeOfArea(_openedTravelAreaDic.rbegin()->first);
}

// How it grows

Object& TravelWorld::travelPlaceParent() {
    if (!_travelPlaceParent) _travelPlaceParent = &Object::make("places");
    return *_travelPlaceParent;
}

void TravelWorld::_LoadTravelPlace(const CSVData::TravelPlaceData& placeData) {
    // An id that is already known keeps its entry, so a second call can't drop a place that was
    // built.
    _travelPlaceDic.try_emplace(placeData.id, Place{&placeData});
}

Ref<TravelPlace> TravelWorld::_MakePlace(const CSVData::TravelPlaceData& row) {
    Object& made = ResourceManager::LoadAsset<Template>(row.assets_bundle, row.prefab)->make(&travelPlaceParent());
    made.setName(row.prefab);
    made.hide();
    Ref<TravelPlace> place = made.get<TravelPlace>();
    if (!place) return nullptr;
    place->Init(row.id);
    // Place 3 asks for 2, which asks for 1, so the first request for a late place also builds
    // those before it. The chain ends at an id without an entry. By then the previous place has
    // its full reach to pass on.
    if (Ref<TravelPlace> previous = GetTravelPlace(row.id - 1)) place->ReachAlso(*previous);
    return place;
}

bool TravelWorld::_OpenTravelPlace(int id, bool doOpenAni) {
    if (IsOpenedTravelPlace(id)) return true;
    Ref<TravelPlace> place = GetTravelPlace(id);
    // A place that can't be had gives false too, just like one that is newly opened.
    if (!place) return false;
    place->object().show();
    // Entered before the appearing starts, since the count that goes to the clouds below must
    // include this place.
    _openedTravelPlaceDic[id] = place;
    if (!doOpenAni) {
        place->OnStartComplete(false);
        return false;
    }
    InteractiveObjectManager::Instance().StopCheckActorLOD();
    InteractiveObjectManager::Instance().CheckIntersectArea(place->placeCameraData->cameraBaseData);
    CameraManager::Instance()->ChangeBasicCloudPos(OpenTravelPlaceCount());
    place->DoStartAni(true);
    return false;
}

Ref<TravelArea> TravelWorld::_ShowArea(int id) {
    Ref<TravelPlace> place = GetTravelPlace(placeOfArea(id));
    Ref<TravelArea> area = place ? place->DoOpenTravelArea(id) : nullptr;
    // The area needs its place from here on: its DoStartAni and _ShowOpenAreas both go through it.
    if (area) area->Init(*place);
    return area;
}

void TravelWorld::_OpenTravelArea(int id, bool bAppearMotion) {
    // An area that is open already is not shown or initialised again; the call ends below.
    Ref<TravelArea> area = _openedTravelAreaDic.contains(id) ? nullptr : _ShowArea(id);
    if (!area) return;
    _openedTravelAreaDic[id] = area;
    // With the motion, presentOpening takes over from here. Without it the spots, the loops and
    // the message follow at once.
    if (bAppearMotion) {
        presentOpening(*TravelAreaController::Instance(), area);
        return;
    }
    area->DoStartTravelSpotUpdate();
    area->DoLoopAni();
    MessageSender::Instance().TravelObjectAppear(id, false);
}

void TravelWorld::CurrentPlaceInitData() {
    Ref<TravelPlace> current = GetCurrentPlace();
    if (!current) return;
    current->LoadGraphData(true);
    // Places open in the order of their ids, so the count is also the id of the newest. With three
    // open, 1 and 2 add their camera data here and 3 doesn't.
    for (const auto& [id, place] : _openedTravelPlaceDic)
        if (id < OpenTravelPlaceCount()) place->AddPlaceCameraData();
}

// Another world for a while

void TravelWorld::ReturnTravelArea() {
    for (const auto& [id, place] : _travelPlaceDic) {
        // A place that nobody asked for has nothing to hide, and is not built just for that.
        if (!place.made) continue;
        place.made->Init(id);
        place.made->RemovePlaceCameraData();
        place.made->object().hide();
    }
}

TravelWorld::Areas TravelWorld::_ShowOpenAreas(const DataObject::LocalTravelDataList& record) {
    // The first place is shown whatever the record holds, so there is land even without an open
    // area.
    GetTravelPlace(firstPlace)->object().show();
    Areas shown;
    for (const DataObject::LocalTravelAreaData& saved : record.TravelAreaList) {
        Ref<TravelArea> area = saved.isOpen ? _ShowArea(saved.id) : nullptr;
        if (!area) continue;
        area->travelPlace()->object().show();
        shown[saved.id] = area;
    }
    // This waits until the loop above is done, because the choice of paths needs the full set of
    // shown areas.
    for (const auto& [id, area] : shown)
        SplinePathChanger::ShowPaths(area->object(), [&](int areaId) { return shown.contains(areaId); });
    return shown;
}

void TravelWorld::LoadHomeTravelArea(bool loadGraphData) {
    LoadFriendTravelArea(LocalUserInfo::Instance()->Travel, loadGraphData);
}

void TravelWorld::LoadFriendTravelArea(const DataObject::LocalTravelDataList& localTravelAreaData, bool loadGraphData) {
    // Starting with the first place keeps the map from being empty, so a newest place can be taken
    // from its end even when the record has no open area.
    std::map<int, Ref<TravelPlace>> places{{firstPlace, GetTravelPlace(firstPlace)}};
    for (const auto& [id, area] : _ShowOpenAreas(localTravelAreaData)) {
        area->DoStartTravelSpotUpdate();
        area->DoLoopAni();
        places[area->travelPlace()->PlaceId()] = area->travelPlace();
    }
    TravelPlace& current = *places.rbegin()->second;
    if (loadGraphData) current.LoadGraphData(true);
    for (const auto& [id, place] : places) {
        // The newest place is left out, because its camera data goes to
        // UpdateCameraDataByOpenPlace below.
        if (place != &current) place->AddPlaceCameraData();
        place->OnStartComplete(false);
    }
    CameraManager& cameras = *CameraManager::Instance();
    cameras.UpdateCameraDataByOpenPlace(current.placeCameraData);
    cameras.ChangeBasicCloudPos(current.PlaceId());
    cameras.cameraMoveController->MoveDefaultCameraView(false, CameraStateType::Normal);
}

TravelWorld::Areas TravelWorld::LoadDecoModeTravelArea(const DataObject::LocalTravelDataList& localTravelAreaData) {
    Object& first = GetTravelPlace(firstPlace)->object();
    // _ShowOpenAreas shows the first place right after this, and the delayed call hides it 0.1
    // seconds later.
    GamePlayManager::Instance()->CallAfterDelay(0.1f, {&first, &Object::hide});
    return _ShowOpenAreas(localTravelAreaData);
}

// Previews

Ref<TravelAreaPreview> TravelWorld::_PreviewOf(int areaId) {
    // Previews are kept by area id, though each copies the whole place: two areas of one place get
    // two previews of the same land.
    if (auto known = _previewAreaDic.find(areaId); known != _previewAreaDic.end()) return known->second;
    Ref<TravelPlace> place = GetTravelPlace(placeOfArea(areaId));
    if (!place) return nullptr;
    return _previewAreaDic[areaId] = &TravelAreaPreview::Of(*place, areaId);
}

void TravelWorld::CreateTravelAreaPreview() {
    RemoveTravelAreaPreview();
    CameraManager::Instance()->get<NormalCamera>()->nextPrice.reset();
    for (const auto& [id, row] : CSVDataManager::Instance().TravelAreaDataDic()) {
        // The first row that isn't open is taken, and id 0 is passed over. With rows 0 to 4 in
        // order and areas 1 and 2 open, that is 3.
        if (id == 0 || _openedTravelAreaDic.contains(id)) continue;
        _prevewObject = _PreviewOf(id);
        if (auto area = GetTravelArea(id))
            CameraManager::Instance()->get<NormalCamera>()->nextPrice = area->GetUIOpenPosition().xz();
        // The new preview stays hidden until ActiveTravelAreaPreview shows it.
        return DeactiveTravelAreaPreview();
    }
}

void TravelWorld::RemoveTravelAreaPreview() {
    if (!_prevewObject) return;
    // The entry goes first, while the id can still be read: Leave may destroy the preview at once.
    // It also keeps _PreviewOf from handing out one that is sinking.
    _previewAreaDic.erase(_prevewObject->areaId);
    _prevewObject->Leave();
}

void TravelWorld::ActiveTravelAreaPreview() {
    if (_prevewObject) _prevewObject->object().show();
}

void TravelWorld::DeactiveTravelAreaPreview() {
    if (_prevewObject) _prevewObject->object().hide();
}

void TravelWorld::_CreatePreviewAreas() {
    // Called for its effect on the map; previews that exist already are kept.
    for (const auto& [id, area] : _openedTravelAreaDic) _PreviewOf(id);
}

void TravelWorld::SetForDecoMode() {
    _CreatePreviewAreas();
    // The list is copied now but used later, so each preview is tested again at that time.
    GamePlayManager::Instance()->CallAfterFrame([previews = allOf(_previewAreaDic)] {
        for (const Ref<TravelAreaPreview>& preview : previews) {
            if (!preview) continue;
            preview->object().show();
            // Going back to the start pose first means that repeated calls lower the preview by 1
            // in all, not by 1 each time.
            preview->ResetPos();
            preview->transform().setPosition(preview->transform().position() - Vec3{0, 1, 0});
        }
    });
}

void TravelWorld::SetActiveTravelAreaPreview(int selectedAreaId, bool isActive) {
    // The test comes first because the brackets would add an empty entry for an unknown id.
    if (_previewAreaDic.contains(selectedAreaId)) _previewAreaDic[selectedAreaId]->object().setShown(isActive);
}

void TravelWorld::ReturnFromDecoMode() {
    for (const auto& [id, preview] : _previewAreaDic) {
        if (!preview) continue;
        // Takes back the lowering by SetForDecoMode. The previews stay in the map, hidden, for the
        // next time.
        preview->ResetPos();
        preview->object().hide();
    }
}

// Timelines on the places

void TravelWorld::DoEventAni(int eventId, bool closeUI, Callback<void()> endCall) {
    // Places are asked in the order of their ids, and the first that plays the event ends the
    // search, so endCall goes with one timeline only.
    for (const auto& [id, place] : _openedTravelPlaceDic)
        if (place->DoEventAni(eventId, closeUI, endCall)) return;
}

Ref<Director> TravelWorld::GetCurrentPlayEventAni(int eventId) const {
    // The first test matters: with nothing playing, null would equal the missing director of a
    // place that lacks the event.
    for (const auto& [id, place] : _openedTravelPlaceDic)
        if (place->currentAniDirector && place->currentAniDirector == place->EventDirector(eventId))
            return place->currentAniDirector;
    return nullptr;
}

void TravelWorld::StopPlayEventAni(int eventId) {
    // Only an event that plays right now is stopped; for others nothing happens.
    Ref<Director> director = GetCurrentPlayEventAni(eventId);
    if (!director) return;
    director->stop();
    CutSceneController::Instance()->StopTimeLineCutSceneBySkipInfo(*director);
}

/// Until there is a pier, boats land on the beach of the first place.
void TravelWorld::DoEventAniTraveler(Callback<void()> endCall) {
    constexpr int byFerry = 3, byPaperBoat = 33;
    CameraManager& cameras = *CameraManager::Instance();
    cameras.ChangeCamera(CameraStateType::OnlyShow, cameras.CurrentCamera()->GetCurrentOriginalCameraData());
    Ref<TravelPlace> place = GetTravelPlace(IsOpenedTravelPlace(arrivalPlace) ? arrivalPlace : firstPlace);
    const int way = LocalUserInfo::Instance()->Travel.TravelAreaTrainType != 0 ? byPaperBoat : byFerry;
    // When there is no place or it doesn't play the scene, endCall runs here at once, so whoever
    // waits for the arrival can go on.
    if (!place || !place->DoTravelerEventAni(way, endCall)) endCall();
}
