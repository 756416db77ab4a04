/*
 * Runs the dressing screen for one traveler at a time. _OpenInit is the way in for opening,
 * updating and switching: it hands the traveler to the accessory handler, then fills the header,
 * the mirror and the list. The part buttons choose which accessories are listed, and
 * _dicSelectParts remembers the selection for each part. Slots report taps and equipment changes
 * by message, and the handlers here bring list, details and mirror in line.
 */
#include "game/items/screens/ItemAccessoryUI.h"

#include "game/actors/BaseActor.h"
#include "game/actors/models/PreviewActor.h"
#include "game/actors/parts/AccessoryPart.h"
#include "game/camera/CameraManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/InventoryController.h"
#include "game/items/models/TravelerModelView.h"
#include "game/items/screens/InventoryList.h"
#include "game/items/screens/ItemDetailInfo.h"
#include "game/items/screens/TravelerSwitch.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/screens/SkillRemainTimeObject.h"
#include "game/travelers/screens/TargetViewDetailUI_Acc.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/params/TravelerParams.h"

COMPONENT(ItemAccessoryUI)

using namespace DefsValue::TutorialValue;

static AccessoryHandler& accessoryStore() { return InventoryController::Instance()->AccessoryHandler(); }
static TargetViewController& dressingView() { return *CameraManager::Instance()->targetViewController; }

// Happiness counts only for travelers who have levels of it, and only after the treasure box
// tutorial. Until then the grade stands in its place.
static bool showsHappiness(const CSVData::TravelerData& traveler) {
    return traveler.Happy_Level_Max() != 0 &&
           LocalUserInfo::Instance()->IsClearedTutorial(TUTORIAL_OPEN_TREASURE_BOX_END_ID);
}

static std::vector<int> travelersToDress() {
    CSVDataManager& tables = CSVDataManager::Instance();
    std::vector<int> travelers;
    for (const auto& [id, actor] : TravelerController::Instance()->travelerDic) {
        const CSVData::TravelerData& row = *tables.GetTravelerData(id);
        // Leaves out hidden travelers, the crafting one and those without happiness. The last
        // condition wants at least two entries in wanted_material_id; a single one is not enough.
        if (!actor->LocalData->isHide && id != tables.constantData().craft_traveler_id && showsHappiness(row) &&
            row.wanted_material_id.size() > 1)
            travelers.push_back(id);
    }
    return travelers;
}

Ref<Pebblestone::Actor::BaseActor> ItemAccessoryUI::_Actor() const {
    return TravelerController::Instance()->GetActor(_actorId);
}

void ItemAccessoryUI::Init() {
    // The part buttons report here: an open part lists its accessories, a locked one shows the
    // level it needs.
    accBtns->onOpened = {this, &ItemAccessoryUI::OnSelectMainMenu};
    accBtns->onLocked = {this, &ItemAccessoryUI::_OnLockedSlot};
}

void ItemAccessoryUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    _OpenInit(param.as<UI::UIParamItemAccessory>()->actorId);
    dressingView().MoveOffsetY(true, false);
    Listen(&ItemAccessoryUI::_OnAccessoryItemEquip);
    Listen(&ItemAccessoryUI::_OnAccessoryUISelectSlot);
    Listen(eMESSAGE_CODE::AddAccessoryItem, &ItemAccessoryUI::_ShowList);
}

void ItemAccessoryUI::OnUpdateUI(const UI::UIData&) {
    // The traveler may have gone in the meantime, and _OpenInit dereferences the actor.
    if (!_Actor()) return Close();
    _OpenInit(_actorId);
    dressingView().MoveOffsetY(true, false);
}

void ItemAccessoryUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    modelView->Close();
    accessoryStore().ReleaseActor();
    dressingView().MoveOffsetY(false, true);
}

/// The panel from which the player came goes on with the traveler who was dressed last.
void ItemAccessoryUI::Close() {
    UIBase::Close();
    UIManager& screens = UIManager::Instance();
    // UIBase::Close has run by now, so this asks about the panel beneath. It is skipped when the
    // traveler no longer exists.
    if (_Actor() && screens.IsActivated(E_UIType::TargetViewDetailUI))
        screens.Show(E_UIType::TargetViewDetailUI, UI::UIParamTargetView{TargetViewPathInType::TargetChange, _Actor()});
}

void ItemAccessoryUI::_OpenInit(int actorId) {
    _actorId = actorId;
    // The handler must let go of the previous traveler before it takes the next, when switching as
    // well as when opening.
    accessoryStore().ReleaseActor();
    accessoryStore().SetActor(actorId);
    _ShowTraveler();
    _ShowMirror();

    // Cleared before the list is built, because _ShowList selects what is remembered here, and
    // that belonged to the previous traveler.
    _dicSelectParts.clear();
    // Sets up the list without a part first, so it is filled even if the part buttons are hidden
    // and SelectFirst is skipped.
    OnSelectMainMenu(AttachPivotType::None);
    accBtns->Init(*_Actor());
    if (accBtns->object().shown()) accBtns->SelectFirst();
}

void ItemAccessoryUI::_ShowTraveler() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    const CSVData::TravelerData& row = *CSVDataManager::Instance().GetTravelerData(_actorId);
    nameText->show(row.local_name);
    ratingIcon->setSprite(showsHappiness(row) ? DefsFunc::GetHappyLevelIcon(player.GetLocalTravelerData(_actorId)->hlv)
                                              : TravelerController::GetGradeMarkImage(row.grade));
    favoriteCheckMarkObj->setShown(player.IsFavoriteTraveler(_actorId));
    wardrobeUIBtnObj->setShown(std::ranges::count(InventoryController::Instance()->CostumeTravelerIdList(), _actorId));
    skillRemainTime->Init(*_Actor());
    travelerSwitch->Init(travelersToDress(), _actorId, {this, &ItemAccessoryUI::_ChangeTarget});
}

void ItemAccessoryUI::_ShowMirror() {
    // The model of the previous traveler has to go before the next is shown.
    modelView->Close();
    modelView->ShowTraveler(_actorId, LocalUserInfo::Instance()->GetLocalTravelerData(_actorId)->costumeId);
    // The mirror starts with what the actor wears; later changes reach it one by one through
    // _OnAccessoryItemEquip.
    if (auto mirrored = modelView->PreviewActor()) mirrored->SetEquipedAcc(*_Actor());
}

void ItemAccessoryUI::OnSelectMainMenu(AttachPivotType part) {
    // None is let through even when it is current: _OpenInit passes it for each new traveler,
    // whose list must be rebuilt.
    if (part == _currentPart && part != AttachPivotType::None) return;
    _currentPart = part;
    _ShowList();
    accessoryList->ScrollToTop();
}

void ItemAccessoryUI::_OnLockedSlot(AttachPivotType part, int unlockLevel) {
    // The locked part becomes the current one, so that _Select(0) below clears its selection and
    // not that of the part shown before.
    _currentPart = part;
    accessoryList->SetList({});
    accTitleTxt->showPhrase(DefsFunc::GetAccCategoryTitle(part));
    accCountTxt->showPlain("");
    noAccNotiTextObj->show();
    noAccNotiTextObj->get<LocalFont>()->show("local_travelerdetail_unlock_desc", unlockLevel);
    _Select(0);
}

void ItemAccessoryUI::_ShowList() {
    std::vector<AccessoryElement*> wearable = accessoryStore().GetAccerrosyElementList(_currentPart, _actorId);
    // Worn accessories come first, the rest keep their order. The tutorial one is moved last and
    // so ends up ahead of them: A, B (worn), T becomes B, A, T and then T, B, A. SetList keeps
    // this order within each grid.
    std::ranges::stable_partition(wearable, [&](auto* accessory) { return accessory->IsEquipActor(_actorId); });
    if (!LocalUserInfo::Instance()->IsClearedTutorial(TUTORIAL_EQUIP_ACCESSORY_ID))
        std::ranges::stable_partition(wearable,
                                      [](auto* accessory) { return accessory->Id() == TUTORIAL_ACCESSORY_ID; });

    int owned = accessoryList->SetList({wearable.begin(), wearable.end()});
    noAccNotiTextObj->setShown(wearable.empty());
    noAccNotiTextObj->get<LocalFont>()->show("local_acc_none_open");
    accTitleTxt->showPhrase(wearable.empty() ? "" : DefsFunc::GetAccCategoryTitle(_currentPart));
    // Owned out of listed: 3 of 8 reads 3/8.
    accCountTxt->showPlain(wearable.empty() ? "" : std::to_string(owned) + "/" + std::to_string(wearable.size()));
    // A part without a remembered selection yields 0, which selects nothing.
    _Select(_dicSelectParts[_currentPart]);
}

void ItemAccessoryUI::_Select(int accessoryId) {
    // Remembered for the part, so that rebuilding the list or coming back to this part selects it
    // again.
    _dicSelectParts[_currentPart] = accessoryId;
    accessoryList->SelectSlot(accessoryId);
    itemDetailInfo->SetData(accessoryId);
}

void ItemAccessoryUI::_OnAccessoryUISelectSlot(const Message::AccessoryUISelectSlot& slot) {
    // The slots of the bag send the same message, so it is ignored unless this screen is active.
    if (!IsActivated()) return;
    if (!slot.IsSelected) accessoryStore().ReturnEquipAcc(_currentPart);
    _Select(slot.IsSelected ? slot.AccId : 0);
}

void ItemAccessoryUI::_OnAccessoryItemEquip(const Message::AccessoryItemEquip& change) {
    // Taken from the accessory and not from _currentPart, since a change can concern another part
    // than the one listed.
    AttachPivotType part = accessoryStore().GetAccessoryItem(change.AccId)->PartsType();
    if (auto mirrored = modelView->PreviewActor())
        change.IsEquip ? mirrored->AttachAccesory(_Actor()->GetAccessoryPart(part)) : mirrored->DetachAccessory(part);
    accBtns->InfoUpdate();
    // Redrawing in place is enough while each item lies in the right grid. Once one has been
    // gained or lost, the list is built anew.
    accessoryList->IsSorted() ? accessoryList->Refresh() : _ShowList(); // a costume's own hat goes with it
    // Refresh alone leaves the details as they were, so selecting again updates them too.
    _Select(_dicSelectParts[_currentPart]);
}

void ItemAccessoryUI::_ChangeTarget(int actorId) {
    UIManager& screens = UIManager::Instance();
    auto actor = TravelerController::Instance()->GetActor(actorId);
    // Nothing happens for a missing traveler, for the one already shown, or before the player
    // knows the camp.
    if (!actor || actorId == _actorId || !LocalUserInfo::Instance()->KnowsTheCamp()) return;
    if (screens.IsTutorialOn && screens.tutorialUI && !screens.tutorialUI->CanTouchTargetInTutorial(actorId)) return;
    // The camera turns to the new traveler before the screen is set up for that one.
    dressingView().StartOffsetTargetView(TargetViewTargetType::Traveler, actor->object(),
                                         actor->astarAI->targetViewOffset);
    _OpenInit(actorId);
}

void ItemAccessoryUI::OnClickFavoriteCheck() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (player.IsFavoriteTraveler(_actorId)) {
        player.RemoveFavoriteTraveler(_actorId);
        toast("local_bookmark_cancle");
    } else {
        // Adding can fail when the favorites are full; the toast then says so.
        toast(player.AddFavoriteTraveler(_actorId) ? "local_bookmark_fix" : "local_travelerlist_fav_max_desc");
    }
    // Asked again instead of assumed, because the adding may have failed.
    favoriteCheckMarkObj->setShown(player.IsFavoriteTraveler(_actorId));
}

void ItemAccessoryUI::OnClickWardrobe() {
    // Closing may bring the traveler's panel forward again, so the wardrobe is shown after it.
    Close();
    UIManager::Instance().Show(E_UIType::WardrobeUI, UI::UIParamWardrobeData::Of(_actorId));
}
