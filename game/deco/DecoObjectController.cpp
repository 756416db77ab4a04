/*
 * Ties the saved decorations to the bodies seen in the scene. _inventory holds the player's
 * copies, while bodies move between an active and a parked list so they can be used again.
 * Building a copy sets its pose and then shows it; taking it down parks its body. One of three
 * loaders fills the scene: home, deco mode or a friend's island. _isLive tells deco mode from the
 * other two, where changes to walkable land are collected and passed to navigation by
 * _OpenToTravelers.
 */
#include "game/deco/DecoObjectController.h"

#include "engine/nav/Navigation.h"
#include "engine/particles/Emitter.h"
#include "engine/render/Footprint.h"
#include "engine/template/Template.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoPlaceData.h"
#include "game/data/tables/DecoVIPInviteConditionData.h"
#include "game/deco/DecoObject.h"
#include "game/deco/DecoPlaceObject.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Grant.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerInviteController.h"

#include <cmath>

COMPONENT(DecoObjectController)

void DecoObjectController::Init() {
    const auto& saved = DecoDataInfo::Instance()->DecoObjectInventory;
    // Emptied first, so a second Init doesn't double the copies.
    _inventory.ClearAllData();
    for (const auto& copy : saved.listObject) _inventory.AddObject(copy);
    auto recipes = LocalUserInfo::Instance()->GetAchievementData(DefsQuest::E_QuestTermType::GetNewDecoRecipe);
    // The extra build room is known from two records and the higher one wins: 2 saved and
    // achievement step 3 give 3.
    _rewardDecoExtend = std::max(saved.extend, recipes ? recipes->step : 0);
    // Themes come before the island is loaded, because showing the pieces needs _currentTheme. The
    // opening gifts come after it, since they are built into a scene that is already live.
    _InitCustomizeTheme();
    _InitDecoPresetData();
    LoadHomeDecoObject(true);
    _OpenIslandIfDue();

    _messages.Listen(eMESSAGE_CODE::BaseCampEnvLevelUp, this, &DecoObjectController::_OpenIslandIfDue);
    for (auto code : {eMESSAGE_CODE::UpdateDecoNewMarkCategory, eMESSAGE_CODE::UpdateDecoRecipeNewMarkCategory})
        _messages.Listen(code, this, &DecoObjectController::_UpdateNewMarks);
    _UpdateNewMarks();
}

void DecoObjectController::_UpdateNewMarks() {
    AlarmController& alarms = GamePlayManager::Instance()->GameAlarmController();
    alarms.UpdateAlarm(E_AlarmType::DecoObject, LocalUserInfo::Instance()->IsDecoInventoryNewMarkItem(),
                       E_AlarmActiveInfo::Blue);
    alarms.UpdateAlarm(E_AlarmType::DecoRecipe, InventoryController::Instance()->IsNewRecipeExist(),
                       E_AlarmActiveInfo::Blue);
}

// What the player has

bool DecoObjectController::CheckGetDecoObjectAble(int id) const {
    auto row = CSVDataManager::Instance().GetDecoObjectData(id);
    // True when at least one more copy fits in the stack.
    return row && GetDecoObjectCount(id) < row->stack_limit;
}

bool DecoObjectController::IsBuildEndDecoObject(int id, int buildCnt, int areaId) const {
    const auto& copies = _Copies(id).GetElementList();
    // An areaId of -1 accepts any area. Without a copy the answer is false, even for a buildCnt of
    // 0.
    return !copies.empty() && (areaId == -1 || areaId == copies.front()->BuildAreaId()) &&
           _Copies(id).BuildCount() >= buildCnt;
}

bool DecoObjectController::IsInviteVipTraveler(int travelerId) const {
    for (const auto* link : CSVDataManager::Instance().DecoVIPInviteConditionData())
        for (const auto& copy : _Copies(link->deco_id).GetElementList())
            if (link->linked_traveler_id == travelerId && copy->IsBuild() && copy->BuildAreaId() == 0) return true;
    return false;
}

// Adds up one column, picked by the member pointer, over the pieces owned. With 10, 5 and 5 in
// rows 1 to 3, level 2 gives 15.
static int sumOfPlaces(int level, int CSVData::DecoPlaceData::*column) {
    int sum = 0;
    for (const auto* place : CSVDataManager::Instance().DecoPlaceData())
        if (place->id <= level) sum += place->*column;
    return sum;
}

int DecoObjectController::MaxtBuildCount() const {
    return sumOfPlaces(CustomPlaceLevel(), &CSVData::DecoPlaceData::extend_deco_max) + _rewardDecoExtend +
           int(SkillController::ValueOf(DefsValue::E_SkillEffectType::IncreaseDecoBuildCount));
}

int DecoObjectController::MaxInviteCount() const {
    return sumOfPlaces(CustomPlaceLevel(), &CSVData::DecoPlaceData::invite_slot_max);
}

// What comes and goes

int DecoObjectController::AddDecoObject(int id, int count, bool immediateGold) {
    auto row = CSVDataManager::Instance().GetDecoObjectData(id);
    if (!row) return 0;
    // Room can fall below 0 if more is owned than the limit allows, hence the floor. With a limit
    // of 10, 8 owned and 5 coming, 2 are added and 3 are surplus.
    const int room = row->stack_limit - GetDecoObjectCount(id), added = std::max(std::min(room, count), 0);
    for (int i = 0; i < added; i++) _inventory.AddObject(DecoDataInfo::Instance()->AddDecoObjectInventory(id));
    if (room > 0) LocalUserInfo::Instance()->AddDecoInventoryNewMark(int(row->parts), id);
    if (added > 0) MessageSender::Instance().GetDecoObject(id);

    // The surplus is returned whether or not it was paid out. A caller that passed false still has
    // to deal with it; one that passed true must not pay again.
    const int surplus = std::max(count - added, 0);
    if (surplus > 0 && immediateGold)
        grant({.RewardType = DefsValue::E_RewardType::Gold, .biRewardCount = DuplicateGold(id, surplus)}, {});
    return surplus;
}

BigInteger DecoObjectController::DuplicateGold(int id, int count) const {
    auto row = CSVDataManager::Instance().GetDecoObjectData(id);
    // Three surplus copies with a scale of 20, at 5 gold per second, are worth 300. An unknown id
    // is worth nothing.
    return MoneyDataController::Instance()->GetGoldPerSecond() * (row ? row->duplicate_gold_scale : 0) * count;
}

void DecoObjectController::AddDecoObject(int id, int areaId, Vec3 position, float rotation) {
    // With a full stack nothing is added or built, and no gold is paid for it.
    if (!CheckGetDecoObjectAble(id)) return;
    _Build(*_inventory.AddObject(DecoDataInfo::Instance()->AddDecoObjectInventory(id)), areaId, {position, rotation});
}

void DecoObjectController::AddDecoObjectByHealingPoint(int objectId, Vec3 position) {
    // Places a copy the player already has and does nothing without one. A zero position stands
    // for no position given, and _currentStartPos is used instead.
    if (auto copy = _Copies(objectId).GetFirstDecoObjectElement())
        _Build(*copy, 0, {position == Vec3{} ? _currentStartPos : position});
}

void DecoObjectController::AddMaxExtendDecoToReward(int count) {
    // Raised here as well as in the saved data, so MaxtBuildCount follows at once without another
    // Init.
    _rewardDecoExtend += count;
    DecoDataInfo::Instance()->AddDecoExtend(count);
}

void DecoObjectController::RemoveObjectWithId(int id, int count) {
    // The selection is dropped first, or it would go on pointing at a copy that may be removed.
    if (_selectDecoObject && _selectDecoObject->Id() == id) UnSelectDecoObject(false);
    _inventory.RemoveObjectWithId(id, count);
}

void DecoObjectController::_Build(DecoObjectElement& element, int areaId, const DecoObjectElement::Pose& pose) {
    // The state is set before the body is shown, because _ShowElement reads from it whether the
    // copy is built, its area and its interaction.
    element.Build(areaId, pose);
    _ShowElement(element);
    MessageSender::Instance().GetDecoObject(element.Id());
    MessageSender::Instance().BuildDecoObject(element.Idx());
}

void DecoObjectController::_UnBuild(DecoObjectElement& element) {
    element.UnBuild();
    _ReturnDecoObject(element.Object());
    MessageSender::Instance().GetDecoObject(element.Id());
    MessageSender::Instance().UnBuildDecoObject(element.Idx());
}

/// Special guests leave when what they came for is gone.
void DecoObjectController::_TravelerReturnPlace() {
    for (const auto* link : CSVDataManager::Instance().DecoVIPInviteConditionData()) {
        const int guest = link->linked_traveler_id;
        // A guest linked to several decorations stays as long as one of them stands on the island.
        if (DecoDataInfo::Instance()->IsInviteTraveler(guest) && !IsInviteVipTraveler(guest))
            TravelerInviteController::Instance()->RemoveInviteTraveler(guest, !_isLive);
    }
}

// What is seen of it

Asset<Template> DecoObjectController::GetDecoObjectOrigin(int id) {
    auto row = CSVDataManager::Instance().GetDecoObjectData(id);
    return row ? ResourceManager::LoadAsset<Template>(row->assets_bundle, row->prefab) : Asset<Template>();
}

Ref<DecoObject> DecoObjectController::_GetDecoObject(int id) {
    Ref<DecoObject> body;
    // A parked body of the same id is preferred to making a new one. It leaves the parked list at
    // once, so a body isn't in both lists.
    if (auto parked = std::ranges::find_if(_parkedDecoObjects, [&](auto& one) { return one.first == id; });
        parked != _parkedDecoObjects.end()) {
        body = parked->second;
        _parkedDecoObjects.erase(parked);
    } else if (auto model = GetDecoObjectOrigin(id)) {
        body = model->make(&object()).get<DecoObject>();
    }
    // Happens when the row, the model or its DecoObject part is missing. Nothing is listed as
    // active then, and callers have to cope with null.
    if (!body) return nullptr;
    body->object().setName("Deco_" + std::to_string(id));
    body->object().show();
    _activeDecoObjects.emplace_back(id, body);
    return body;
}

void DecoObjectController::_ShowElement(DecoObjectElement& element) {
    // A copy that has a body keeps it, so moving a built piece doesn't take a second one.
    Ref<DecoObject> body = element.Object() ? element.Object() : _GetDecoObject(element.Id());
    if (!body) return;
    element.SetDecoObject(*body);
    body->UpdateDynamicComponent(_isLive && element.IsBuild(), element.IsInteractive(), element.BuildAreaId());
    // Just noted here; _OpenToTravelers refreshes the noted land together, after the bodies are in
    // place.
    if (body->isWalkable && _isLive) _changedLand.push_back(body->Room());
}

void DecoObjectController::_ReturnDecoObject(Ref<DecoObject> decoObject) {
    auto active = std::ranges::find_if(_activeDecoObjects, [&](auto& one) { return one.second == decoObject; });
    // A body that isn't active, or null, is ignored, so returning one twice does no harm.
    if (active == _activeDecoObjects.end()) return;
    _parkedDecoObjects.push_back(*active);
    _activeDecoObjects.erase(active);
    // The room is read before the body is removed and hidden, while it still tells which land is
    // being given up.
    if (decoObject->isWalkable && _isLive) _changedLand.push_back(decoObject->Room());
    decoObject->Remove();
    decoObject->object().hide();
}

// Clears the scene but not the inventory: copies stay built in the data, and the next loader shows
// them again.
void DecoObjectController::ReturnDecoObject() {
    for (const auto& [level, place] : _dicDecoPlaceObject) {
        place->SetActivePlace(false);
        place->Preview().hide();
    }
    if (auto cameras = CameraManager::Instance()) cameras->alsoReached.reset();
    while (!_activeDecoObjects.empty()) _ReturnDecoObject(_activeDecoObjects.back().second);
}

void DecoObjectController::LoadHomeDecoObject(bool loadGraphData) {
    _isLive = true;
    _ShowPlaces(CustomPlaceLevel(), _currentTheme);
    for (const auto& element : _inventory.Built()) _ShowElement(*element);
    _OpenToTravelers(loadGraphData);
}

void DecoObjectController::LoadDecoModeDecoObject() {
    // Set before anything is shown, so bodies come up without their live behaviour and no land is
    // noted for navigation. That is why this loader, unlike the others, doesn't end in
    // _OpenToTravelers.
    _isLive = false;
    _ShowPlaces(CustomPlaceLevel(), _currentTheme);
    for (const auto& element : _inventory.Built()) _ShowElement(*element);
    _LetDown(); // tables used to leave it in the air
}

// Works straight from the friend's record and leaves _inventory and _currentTheme alone, so the
// player's own island is unchanged when it is loaded again.
void DecoObjectController::LoadFriendDecoObject(const DataObject::LocalDecoObjectInventory& record,
                                                bool loadGraphData) {
    if (record.level <= 0) return;
    _isLive = true;
    _ShowPlaces(record.level, record.theme);
    for (const auto& copy : record.listObject) {
        const Vec3 position{copy.pos.x, copy.pos.y, copy.pos.z};
        // Guards against broken records: a piece 1000 or more from the origin, or with a rotation
        // that isn't finite, is skipped. A position that isn't a number fails the comparison too.
        Ref<DecoObject> body =
            copy.isBuild && length(position) < 1000 && std::isfinite(copy.rot) ? _GetDecoObject(copy.id) : nullptr;
        if (!body) continue;
        body->SetPose(position, copy.rot);
        body->FollowState(copy.id);
        body->UpdateDynamicComponent(true, copy.isInt, copy.areaId);
        if (body->isWalkable) _changedLand.push_back(body->Room());
    }
    _OpenToTravelers(loadGraphData);
}

void DecoObjectController::_OpenToTravelers(bool ofPlaces) {
    if (ofPlaces)
        for (const auto& [level, place] : _dicDecoPlaceObject) place->UpdateGraphData();
    // The list is swapped for an empty one, so land is not refreshed again at the next load.
    for (const Bounds& land : std::exchange(_changedLand, {})) navigation().refresh(land);
    // Comes last because each body is checked against the full active list; earlier, pieces not
    // yet shown would be missed.
    for (const auto& one : _activeDecoObjects) one.second->CloseCoveredSpots(_activeDecoObjects);
}

// Drops what was left pending in deco mode: the selection, the basket, and a theme that was put on
// but not equipped.
void DecoObjectController::ExitDecoCustomMode() {
    UnSelectDecoObject(true);
    RemoveAllSellItem();
    ChangeThemeIsland(EquippedTheme());
}
