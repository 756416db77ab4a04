/*
 * Keeps two separate records: the ids the player owns, and the actors that stand in the loaded
 * world. Adding or removing a traveler changes both, while leaving for another world empties just
 * the second, which is why ownership and counts survive a visit. An actor is built in two steps,
 * first the object and its entry in the roster, then its skills, accessories and, for an invited
 * one, its arrival. Actors point into the list of records they were made from, so that list must
 * stay in place as long as they use it. ReturnTraveler has to run before a home or friend load.
 */
#include "game/travelers/TravelerController.h"

#include "engine/motion/Motion.h"
#include "engine/template/Template.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/VIPActor.h"
#include "game/actors/models/MiniGameActor.h"
#include "game/actors/models/PreviewActor.h"
#include "game/actors/spots/EventSpotController.h"
#include "game/actors/wandering/WanderingPoint.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TargetViewCamera.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/CostumeData.h"
#include "game/data/tables/SkillData.h"
#include "game/data/tables/TravelerCanNotCallData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/OnlySpotDecoObject.h"
#include "game/economy/SkillController.h"
#include "game/economy/SkillElement.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/quests/QuestController.h"
#include "game/shop/ShopManager.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/Letters.h"
#include "game/travelers/TravelerInviteController.h"

// The roster: who is in the world, and how they get there.

COMPONENT(TravelerController)

using DataObject::LocalTravelerData;
using DefsValue::E_TravelerGrade;
using Pebblestone::Actor::BaseActor;

// A traveler or skill without a table row counts as not passive, so it sorts behind the passive
// ones.
static bool hasPassiveSkill(const LocalTravelerData& record) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto row = tables.GetTravelerData(record.id);
    auto skill = row ? tables.GetSkillData(row->skill_effect_type_id) : nullptr;
    return skill && skill->skill_enable_type == DefsValue::E_SkillEnableType::Passive;
}

/// The pauses of active skills depend on what passive ones give, so those come first.
static void putPassiveSkillsFirst(RecordList<LocalTravelerData>& records) {
    // A list that is already in order is left untouched, so nothing is copied or moved.
    if (std::is_partitioned(records.begin(), records.end(), hasPassiveSkill)) return;
    RecordList<LocalTravelerData> sorted;
    // Two passes keep the order inside each group: active A, passive P, active B, passive Q
    // becomes P, Q, A, B.
    for (bool isPassive : {true, false})
        for (const LocalTravelerData& record : records)
            if (hasPassiveSkill(record) == isPassive) sorted.push_back(record);
    // Replacing the list moves the records, so this must happen before any actor holds a pointer
    // to one; Init calls it ahead of its first AddTraveler.
    records = std::move(sorted);
}

static std::vector<int> wornAccessories(const LocalTravelerData& record) {
    std::vector<int> ids;
    // An id of 0 marks a slot in which nothing is worn.
    for (const auto& slot : record.accParts)
        if (slot.id != 0) ids.push_back(slot.id);
    return ids;
}

/// Not before the world has found a place for it, which it comes back to.
static void hideSoon(BaseActor& actor) {
    // The flag is read again when the call runs, so one that was brought back in the meantime
    // stays visible.
    GamePlayManager::Instance()->CallAfterFrame({&actor, [&actor] {
                                                     if (actor.LocalData->isHide) actor.DoHideActor(false);
                                                 }});
}

void TravelerController::Init() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    putPassiveSkillsFirst(player.Traveler.Travelers);
    player.CheckTravelerLocalData();
    for (LocalTravelerData& record : player.Traveler.Travelers) {
        auto row = CSVDataManager::Instance().GetTravelerData(record.id); // none: a later version knows it
        // A skipped record stays in the player's list but never enters _ownIds, so it is neither
        // counted nor brought in by a later home load.
        if (!row || !ShopManager::Instance()->IsShopTravelerAble(record.id)) continue;
        auto actor = AddTraveler(record, *row, false);
        if (!actor) continue;
        if (record.isHide) hideSoon(*actor);
        Letters::restoreRecipes(record, *row);
    }
    // Once after the loop rather than per traveler, since the result depends on the whole roster.
    UpdateTravelerData();
    _InitEvent();
}

// Questions

Ref<BaseActor> TravelerController::GetFirstActor() const { return GetActor(DefsValue::ConstantValue::FIRST_ACTOR_ID); }

// The size is compared after the push, when it is at least 1, so a count of 0 never matches and
// the loop runs to the end. Epic travelers are left out, although _normalTravelerInviteCount
// includes them.
std::vector<Ref<BaseActor>> TravelerController::GetNormalActor(int count, int navGroupId) const {
    std::vector<Ref<BaseActor>> actors;
    for (const auto& [id, actor] : travelerDic) {
        if (actor->TableData().grade != E_TravelerGrade::Normal || actor->CurNavGroupId() != navGroupId) continue;
        actors.push_back(actor);
        if (int(actors.size()) == count) break;
    }
    return actors;
}

bool TravelerController::IsCanNotCallActor(int actorId) const {
    return std::ranges::any_of(CSVDataManager::Instance().TravelerCanNotCallData(),
                               [actorId](auto row) { return row->traveler_id == actorId; });
}

// Needs an id that has a table row. Those in _ownIds and travelerDic do, because each was entered
// together with its row.
static bool isCarrier(int travelerId) {
    return CSVDataManager::Instance().GetTravelerData(travelerId)->grade == E_TravelerGrade::Normal;
}

// Away from home the roster holds a friend's travelers, so nobody is offered.
Ref<BaseActor> TravelerController::GetEmptyTraveler(const std::vector<Ref<Object>>& busy) const {
    if (!_isHome) return nullptr;
    std::vector<Ref<BaseActor>> free;
    for (const auto& [id, actor] : travelerDic)
        if (isCarrier(id) && actor->object().active() && !std::count(busy.begin(), busy.end(), &actor->object()))
            free.push_back(actor);
    // The empty case must be settled first, as there would be no valid index to draw.
    return free.empty() ? nullptr : free[size_t(dice().below(int(free.size())))];
}

// During a visit no actor is looked up, so each carrier counts as unseen. With five carriers of
// whom two rest, the answer is 2 at home and 5 on a visit.
int TravelerController::UnseenCarrierCount() const {
    return int(std::ranges::count_if(_ownIds, [this](int id) {
        auto actor = _isHome ? GetActor(id) : nullptr;
        return isCarrier(id) && !(actor && actor->object().active());
    }));
}

// Coming

static Asset<Template> modelOf(const CSVData::TravelerData& row, int costumeId) {
    // A costume_basic_id of -1 means the traveler has no costumes, and costumeId is then ignored.
    auto costume = row.costume_basic_id != -1 ? CSVDataManager::Instance().GetCostumeData(costumeId) : nullptr;
    auto dressed = costume ? Asset<Template>::find(costume->linked_assets_bundle + "/" + costume->linked_prefab)
                           : Asset<Template>();
    // Also the way out when the costume has no row or its model can't be found. The result can
    // still be empty, which callers have to expect.
    return dressed ? dressed : Asset<Template>::find(row.assets_bundle + "/" + row.prefab);
}

Ref<BaseActor> TravelerController::_CreateBaseActor(LocalTravelerData& record, const CSVData::TravelerData& row,
                                                    bool isInviting) {
    // An actor parked by ReturnTraveler is used again. Those are only ever travelers without
    // costumes, so the model can't be out of date.
    Ref<BaseActor> actor = _disableTravelerDic.find(row.id);
    _disableTravelerDic.erase(row.id);
    if (!actor) {
        Asset<Template> model = modelOf(row, record.costumeId);
        // Nothing has been registered yet, so a failure leaves no trace in the roster.
        if (!model) return nullptr;
        actor = &BaseActor::Make(model, row, &object());
        actor->object().setName((row.grade == E_TravelerGrade::Vip ? "Vip_" : "Wisp_") + std::to_string(row.id));
    }
    // A pointer and not a copy: changes to the record are seen by the actor. A parked actor still
    // points at its former record until this line.
    actor->LocalData = &record;
    actor->object().show();
    actor->Init(ActorPrivateData(row), isInviting);
    travelerDic.add(row.id, actor);
    return actor;
}

void TravelerController::_PutIntoWorld(BaseActor& actor, bool isInviting) {
    // A reused actor may still hold the skill element of its earlier stay, so that goes before the
    // skills are set up again.
    actor.RemoveSkillElement();
    actor.InitSkillData(true, actor.LocalData->ctime);
    actor.AttachAccessoryParts(wornAccessories(*actor.LocalData));
    actor.OnEnableInteraction();
    // Others get no place here; ChangeTravelerByCostume, for one, resumes and positions its actor
    // itself.
    if (!isInviting) return;
    InteractiveObjectManager::Instance().ArrivedNavGroupActor(actor, DefsValue::ConstantValue::START_NAV_GROUP_ID);
    actor.Resume(DefsValue::ConstantValue::START_NAV_GROUP_ID);
}

// An epic traveler counts in both the normal and the epic counter. The first traveler, three
// normal ones and one epic give 5 and 1, from which NormalTravelerCount makes 4 and
// OnlyNormalTravelerCount 3.
void TravelerController::_Count(const CSVData::TravelerData& row, int change) {
    (row.grade == E_TravelerGrade::Vip ? _vipTravelerInviteCount : _normalTravelerInviteCount) += change;
    if (row.grade == E_TravelerGrade::Epic) _epicTravelerInviteCount += change;
}

// No actor does not always mean failure: during a visit the traveler is owned and counted at once,
// and its actor is made by the next LoadHomeTraveler.
Ref<BaseActor> TravelerController::AddTraveler(LocalTravelerData& record, const CSVData::TravelerData& row,
                                               bool isInviting) {
    if (_ownIds.contains(row.id)) return nullptr;
    Ref<BaseActor> actor = _isHome ? _CreateBaseActor(record, row, isInviting) : nullptr;
    // At home a traveler without a model is refused before it is owned or counted.
    if (_isHome && !actor) return nullptr;
    _ownIds.insert(row.id);
    _Count(row, 1);
    _lastInvitedId = row.id;
    if (actor) _PutIntoWorld(*actor, isInviting);
    return actor;
}

Ref<MiniGameActor> TravelerController::MakeMiniGameActor(const CSVData::TravelerData& row) {
    return &MiniGameActor::Make(modelOf(row, 0), "TempActor_" + std::to_string(row.id));
}

PreviewActor& TravelerController::MakeDressedModel(const LocalTravelerData& record, Ref<Object> parent) {
    const auto& row = *CSVDataManager::Instance().GetTravelerData(record.id);
    auto& model = modelOf(row, record.costumeId)->make(parent).add<PreviewActor>();
    model.startRot = {};
    model.Init();
    // Accessories are taken from the living actor, not from the record, so without one in the
    // world the model gets none here.
    if (auto actor = GetActor(record.id)) model.SetEquipedAcc(*actor);
    return model;
}

// Going

void TravelerController::_TakeOutOfWorld(int travelerId) {
    // Ownership, counters and record are left alone, so a costume change can use this as well as a
    // final departure.
    Ref<BaseActor> actor = GetActor(travelerId);
    if (!actor) return;
    // The controller has to be told while the actor can still name its element; the next line
    // takes it from the actor.
    if (auto skill = actor->SkillElement()) SkillController::Instance()->RemoveSkillElement(skill);
    actor->RemoveSkillElement();
    actor->DoHideActor(false);
    actor->object().destroy();
    travelerDic.erase(travelerId);
}

/// What he wears came out of the player's bag, but for what he had on when he came.
static void undress(int travelerId) {
    auto record = LocalUserInfo::Instance()->GetLocalTravelerData(travelerId);
    auto row = CSVDataManager::Instance().GetTravelerData(travelerId);
    if (!record || !row) return;
    // Walks over a copy, so the loop holds even if UnEquip changes the slots of the record.
    for (const auto& slot : RecordList(record->accParts))
        if (auto worn = InventoryController::Instance()->GetAccessoryItem(slot.id);
            worn && slot.id != row->GetBasicEquipId(slot.type))
            worn->UnEquip(travelerId);
}

void TravelerController::RemoveTraveler(int travelerId) {
    // Erasing doubles as the check, so a second call for the same id does nothing.
    if (!_ownIds.erase(travelerId)) return;
    // Reads the record, so it must come before that is deleted below. The actor points at the
    // record too and likewise goes first.
    undress(travelerId);
    if (_isHome) _TakeOutOfWorld(travelerId);
    LocalUserInfo::Instance()->SaveLocalTravelerRemove(travelerId);
    DecoDataInfo::Instance()->SaveLocalDecoInviteTravelerRemove(travelerId);
    if (_isHome) TravelerInviteController::Instance()->RenewGuest(travelerId);
    // The grade comes from the table, which is why it can still be counted down after the record
    // is gone.
    _Count(*CSVDataManager::Instance().GetTravelerData(travelerId), -1);
    RenewRoster();
}

void TravelerController::RenewRoster() {
    // Comes before the message, so that listeners find the new fee, bonuses and lists.
    UpdateTravelerData();
    MessageSender::Instance().TravelersChange();
}

// Also answers false when the traveler has no record or is already in the wanted state.
bool TravelerController::SetHidden(int travelerId, bool isHide) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto record = player.GetLocalTravelerData(travelerId);
    if (!record || record->isHide == isHide) return false;
    bool mayHide = CSVDataManager::Instance().GetTravelerData(travelerId)->can_hide &&
                   !DecoDataInfo::Instance()->IsInviteTraveler(travelerId);
    // Only hiding can be refused; coming back is possible even when can_hide is off or the
    // traveler is invited to a decoration.
    if (isHide && !mayHide) return false;
    record->isHide = isHide;
    player.SaveTravelerData(false);
    if (auto actor = GetActor(travelerId)) {
        isHide ? actor->DoHideActor(true) : actor->DoShowActor(true);
        CheckTravelerHappyLevelRewardIconRemove(*actor);
    }
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::RestTravelerCount, 0);
    return true;
}

// Costumes

/// One that is busy at a spot may stand where nobody can walk.
static Vec3 placeToChange(BaseActor& actor) {
    // A VIP keeps its position even when it has commands waiting. So does a busy traveler for whom
    // no wandering point is found.
    bool isBusy = !actor.get<VIPActor>() && !actor.ActionCommands().empty();
    auto point = isBusy ? InteractiveObjectManager::Instance().FindWanderingPoint(actor) : nullptr;
    return point ? point->GetWorldPosition() : actor.transform().position();
}

Ref<BaseActor> TravelerController::ChangeTravelerByCostume(int travelerId, bool showAni) {
    auto present = GetActor(travelerId);
    if (!present) return nullptr; // whoever comes back later wears it then
    BaseActor& before = *present;
    const CSVData::TravelerData& row = before.TableData();
    // Land, place and direction have to be read now, because the actor is destroyed a few lines
    // below.
    const int navGroupId = before.CurNavGroupId();
    const Vec3 place = placeToChange(before);
    const Quat turn = before.transform().rotation();
    _TakeOutOfWorld(travelerId);
    CameraManager& cameras = *CameraManager::Instance();
    cameras.CurrentCamera()->SetRot(cameras.targetViewController->CurrentTargetViewCamera().startAngle);

    LocalTravelerData& record = *LocalUserInfo::Instance()->GetLocalTravelerData(travelerId);
    BaseActor& actor = *_CreateBaseActor(record, row, false);
    _PutIntoWorld(actor, false);
    actor.Resume(navGroupId);
    // Set after Resume, so that the old place is what counts in the end.
    actor.transform().setPose(place, turn);
    actor.StopWandering();
    TravelerInviteController::Instance()->RenewGuest(travelerId);
    MessageSender::Instance().CreateUseSkill(actor.SkillElement());
    UpdateTravelerData();
    if (IsTravelerLetterAlarm(actor)) CheckTravelerHappyLevelRewardIconShow(actor);
    CheckHappyLevelAlarm(); // it may have led to the actor before
    CheckSpecialTravelers();
    if (record.isHide) actor.DoHideActor(true);
    if (!record.isHide && !showAni) actor.PlayWandering(); // nothing else would set it going
    if (record.isHide || !showAni) return nullptr;

    // There is a single fitting room, so a show still running for someone else is cut off.
    _fitSeq.stop();
    _fitSeq = _ShowFitting(&actor);
    return &actor;
}

// The room is made at the first change and then reused, so each run first undoes what the last one
// left.
Routine TravelerController::_ShowFitting(Ref<BaseActor> actor) {
    constexpr int slowDresser = 10015;
    if (!_costumeFittingRoomObj)
        _costumeFittingRoomObj = &Asset<Template>::find("Wardrobe_FittingRoom")->make<OnlySpotDecoObject>(&object());
    OnlySpotDecoObject& room = *_costumeFittingRoomObj;
    room.object().hide(); // who changed before stays behind
    killMotions(room.building);
    // The end of a show shrinks the building to 0, and one that was cut off may have stopped
    // anywhere between.
    room.building->transform().setLocalScale(1);
    room.eventSpotController->UpdateNavGroupIdRecursive(actor->CurNavGroupId());
    room.transform().setPose(actor->transform().position(), Quat::euler(0, 180, 0));
    room.object().show();
    room.SetSpotInteractable(true);
    // One traveler gets a second more: an aniTime of 4 would become 5.
    const float seconds = room.aniTime + (actor->actorId == slowDresser ? 1 : 0);
    co_await nextFrame();
    // The actor may have been taken away during the frame that was waited; the room then plays its
    // show without it.
    if (actor) room.eventSpotController->DoStartEventSpotAction(*actor);
    co_await engineSeconds(seconds);
    room.SetSpotInteractable(false);
    scale(room.building, 0.f, 0.5f).ease(Ease::InBack);
    // As long as the shrinking takes, so the room vanishes only when it is done.
    co_await engineSeconds(0.5);
    room.object().hide();
}

// Another world

void TravelerController::ReturnTraveler() {
    // The roster is emptied before the loop starts, so it no longer lists actors that are being
    // put away.
    for (const auto& [id, actor] : std::exchange(travelerDic, {})) {
        actor->DespawnAttachedAll();
        actor->DetachAccessoryAll();
        actor->DetachActionPartAll();
        actor->DoHideActor(false);
        actor->transform().setPose({}, {});
        // One with costumes is not kept, since its costume may be another by the time it returns
        // and a parked actor keeps its old model.
        if (actor->TableData().costume_basic_id == -1)
            _disableTravelerDic.add(id, actor);
        else
            actor->object().destroy();
    }
    // Stays so until a home load; meanwhile AddTraveler and RemoveTraveler touch no actors.
    _isHome = false;
}

void TravelerController::LoadHomeTraveler() { LoadFriendTraveler(true, LocalUserInfo::Instance()->Traveler); }

void TravelerController::LoadFriendTraveler(bool goToHome, const DataObject::LocalTravelerDataList& list) {
    _isHome = goToHome;
    // At home the skill elements of actors are cleared, as _PutIntoWorld sets them up anew for
    // each. For a visit the list is copied, because the actors keep pointers to its records and
    // the caller's list may not last.
    if (goToHome)
        SkillController::Instance()->RemoveSkillElementsByType(DefsValue::E_SkillOwner::Actor);
    else
        _friendsTravelers = std::make_shared<DataObject::LocalTravelerDataList>(list);
    for (LocalTravelerData& record : (goToHome ? LocalUserInfo::Instance()->Traveler : *_friendsTravelers).Travelers) {
        auto row = CSVDataManager::Instance().GetTravelerData(record.id);
        // The roster check skips an id that is already standing. At home, records that Init passed
        // over are left out too.
        if (!row || IsHaveTraveler(record.id) || (goToHome && !_ownIds.contains(record.id))) continue;
        auto actor = _CreateBaseActor(record, *row, false);
        if (!actor) continue;
        if (goToHome) {
            _PutIntoWorld(*actor, false);
        } else {
            // Guests of a friend are dressed and shown, but get no skills set up here.
            actor->AttachAccessoryParts(wornAccessories(record));
            actor->DoShowActor(false);
        }
        if (record.isHide) hideSoon(*actor);
    }
    if (!goToHome) return;
    CheckAllTravelerHappyLevelRewardIcon();
    CheckHappyLevelAlarm(); // it led to an actor of the world before
    CheckSpecialTravelers();
}
