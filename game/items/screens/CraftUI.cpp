/*
 * Runs the workshop screen: it sets the camera, fills a slot for each bench and announces what was
 * made. Opening reads the parameter, places the camera and fills the slots; from then on a
 * MaterialChange message fills them again. A CraftSlot calls back into Settle after a step and
 * into ShowCompleteCraftPop after collecting. While _isTutorial is set, the tutorial bench is the
 * only one listed.
 */
#include "game/items/screens/CraftUI.h"

#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TargetViewCamera.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/sound/SoundManager.h"
#include "game/items/InventoryController.h"
#include "game/items/screens/CraftSlot.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/popups/CommonShowHideUI.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(CraftUI)

void CraftUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    auto opened = param.as<UI::UIParamCraftData>();
    // Without a parameter of this type the defaults are stored, so nothing is left from an earlier
    // opening.
    _uIParamCraftData = opened ? *opened : UI::UIParamCraftData();
    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    // The close view of the actor needs both an actor and isDirect; in any other case the camera
    // is only shifted.
    if (auto actor = _uIParamCraftData.baseActor; actor && _uIParamCraftData.isDirect) {
        view.CurrentTargetViewCamera().MenuTargetViewStart(true, TargetViewTargetType::Traveler);
        view.StartTargetView(TargetViewTargetType::Traveler, actor->object(), actor->astarAI->targetViewOffset,
                             _uIParamCraftData.callAction);
        view.isTargetTouch = false;
    } else {
        view.MoveOffsetY(true, false);
    }
    keep(showTopBar());

    completeCraftPop->object().hide();
    // This is also what first fills the slots, since it ends in _SetData.
    CloseTutorialSlot();
    benches->setOffset({});
    // The amounts and the buttons depend on the stock, so each slot is drawn again when it
    // changes.
    Listen(eMESSAGE_CODE::MaterialChange, &CraftUI::_SetData);
}

void CraftUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    if (_uIParamCraftData.isDirect)
        view.StopTargetView();
    else if (_uIParamCraftData.baseActor)
        view.MoveOffsetY(false, true);
}

void CraftUI::_SetData() {
    std::vector<CraftBench> shown = CraftBench::All();
    if (_isTutorial) shown = {CraftBench(CraftBench::TUTORIAL)};
    showSlots(*basicSlot, int(shown.size()),
              [&](Object& slot, int index) { slot.get<CraftSlot>()->SetData(shown[size_t(index)]); });
}

void CraftUI::ShowTutorialSlot() {
    // Stored before _SetData, so that the slot already finds ReadyCraft when it reads its bench.
    LocalUserInfo::Instance()->UpdateCraftDataInfo(CraftBench::TUTORIAL, CraftSlotState::ReadyCraft);
    _isTutorial = true;
    _SetData();
}

void CraftUI::CloseTutorialSlot() {
    _isTutorial = false;
    _SetData();
}

Routine CraftUI::Settle() {
    // Input stays blocked as long as this object lives, which is until the wait below is over.
    Hold busy = blockInput();
    co_await engineSeconds(0.35);
}

// The accessory comes by reference and is read only before the wait; reading it later would need
// the row to live that long.
Routine CraftUI::ShowCompleteCraftPop(const CSVData::AccessoryData& accessory) {
    // Only some accessories belong to one owner; for the others this is empty and the line with
    // the name is hidden.
    auto owner = InventoryController::Instance()->GetAccessoryItem(accessory.id)->GetOwnerOnlyItem();
    accessoryImg->setSprite(accessory.GetIcon());
    accessoryNameTxt->show(accessory.local_name);
    privateNameTxt->object().setShown(bool(owner));
    if (owner) privateNameTxt->show("local_acc_only_item", owner->GetLocalName());
    if (auto actor = _uIParamCraftData.baseActor) {
        actor->ResetActionCommand();
        actor->PushActionCommand({UpperBodyAction::Giving});
    }
    playSound(madeSound);

    // Taken before the popup opens and held until its "Show" tween has played, so a tap cannot
    // close it halfway.
    Hold busy = blockInput();
    completeCraftPop->Open();
    co_await Playing(TweenGroup(completeCraftPop->object(), "Show"));
}

void CraftUI::Close() {
    // When the popup reports that it closed, the screen stays open and a further Close is needed
    // to leave it.
    if (!completeCraftPop->Close()) UIBase::Close();
}

void CraftUI::ShowGuidePopUp() {
    constexpr int craftGuide = 9;
    openGuide(craftGuide);
}
