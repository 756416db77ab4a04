/*
 * Previews a travel area behind a popup and opens it for the price of the chosen button. _element
 * stands for an undecided popup: opening sets it, OnClickOpenArea clears it before closing, and
 * OnCloseStart brings the old view back only if it is still set. _isDirect keeps where the player
 * came from, so that _ReturnToLobby knows whether to open the menu again.
 */
#include "game/economy/screens/TravelAreaOpenPopupUI.h"

#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/deco/DecoModeController.h"
#include "game/economy/TravelAreaController.h"
#include "game/lobby/MenuUI.h"
#include "game/rewards/screens/PayButton.h"
#include "game/scenery/TravelArea.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/widgets/RewardRow.h"

COMPONENT(TravelAreaOpenPopupUI)

void TravelAreaOpenPopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    // An element from before means that the popup is already up. Then only the texts are renewed,
    // and _isDirect keeps the value from the first opening.
    bool wasOpen = bool(std::exchange(_element, param.as<UI::UIParamTravelOpenPopup>()->element));
    _ShowArea();
    if (wasOpen) return;
    // Read before the menu is closed, while the camera view still tells where the player came
    // from.
    _isDirect = CameraManager::Instance()->CameraView() != CameraViewType::Menu;
    UIManager::Instance().menuUI->OnClickCloseMainMenu(true);
    _LookAtArea();
}

void TravelAreaOpenPopupUI::_ShowArea() {
    const CSVData::TravelAreaData& row = _element->GetTravelTableData();
    areaIcon->setSprite(row.GetIcon());
    nameTxt->show(row.local_name);
    valueTxt->showPlain("+{0}", _element->GetTotalGold());
    termTxt->show("local_travel_sec", row.product_gold_term);
    guests->setShown(row.invite_add_count > 0);
    guestsTxt->show("local_plus_extend", row.invite_add_count);
    rewards->show(_element->GetRewardInfos());
    goldBtn->show(_element->UpgradePrice());
    rubyBtn->object().setShown(_element->NeedRuby() > 0);
    rubyBtn->show({DefsValue::E_MoneyType::Ruby, _element->NeedRuby()});
}

void TravelAreaOpenPopupUI::_LookAtArea() {
    CameraManager& cameras = *CameraManager::Instance();
    TravelAreaController& areas = *TravelAreaController::Instance();
    areas.ActiveTravelAreaPreview();
    // An area without an object leaves the camera where it is, but the clouds below change all the
    // same.
    if (auto area = _element->GetTravelObject()) {
        const auto& pose = area->camPreviewInfo;
        cameras.cameraMoveController->MoveCameraByFixingPosition({pose.pos, pose.rot, pose.fov},
                                                                 CameraViewType::Normal);
    }
    // Counts the previewed area as if it were open: with 3 open areas this passes 4, and
    // _ReturnToLobby goes back to 3.
    cameras.ChangeBasicCloudPos(areas.OpenTravelPlaceCount() + 1);
}

void TravelAreaOpenPopupUI::OnClickOpenArea(bool withRubies) {
    if (!_element) return;
    // In this mode the click is put off: the mode is left first, and its callback repeats the
    // click with the same choice of payment.
    if (GamePlayManager::Instance()->PlayMode() == GamePlayMode::DecoObject)
        return DecoModeController::Instance()->ExitDecoMode(
            {this, [this, withRubies] { OnClickOpenArea(withRubies); }});
    // Stays 0 when gold is chosen, and OpenTravel gets that 0 below.
    int rubies = withRubies ? _element->NeedRuby() : 0;
    Price price = withRubies ? Price{DefsValue::E_MoneyType::Ruby, rubies} : _element->UpgradePrice();
    if (!canPayOrTell(price)) return;

    // Cleared before Close, so that OnCloseStart takes the matter as decided and doesn't fly home
    // from the area that is about to open.
    TravelElement& area = *std::exchange(_element, nullptr);
    Close();
    // OnCloseStart has left out the way back, so a failed opening has to make up for it here.
    if (!area.OpenTravel(rubies)) return _ReturnToLobby();
    UIManager::Instance().menuUI->OnClickCloseMainMenu(false);
}

void TravelAreaOpenPopupUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    // Reached with an element only when the player leaves undecided. The exchange also keeps a
    // second close from returning twice.
    if (std::exchange(_element, nullptr) && GamePlayManager::Instance()->IsGamePlay()) _ReturnToLobby();
}

void TravelAreaOpenPopupUI::_ReturnToLobby() {
    CameraManager& cameras = *CameraManager::Instance();
    TravelAreaController& areas = *TravelAreaController::Instance();
    if (!_isDirect) UIManager::Instance().menuUI->OpenKeepMenu();
    areas.DeactiveTravelAreaPreview();
    cameras.cameraMoveController->FlyHome();
    cameras.ChangeBasicCloudPos(areas.OpenTravelPlaceCount());
}
