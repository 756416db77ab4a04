/*
 * Shows the next piece of the island with its gains and price, and flies the camera to it.
 * _isPreviewed links the steps: opening sets it, while closing or buying clears it, and whoever
 * clears it decides what becomes of the preview. A close without a purchase removes the preview
 * and flies home; a purchase leaves both to what follows.
 */
#include "game/deco/screens/CustomizePlaceExpandUI.h"

#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/data/tables/DecoPlaceData.h"
#include "game/deco/DecoObjectController.h"
#include "game/deco/DecoPlaceObject.h"
#include "game/framework/localization/LocalFont.h"
#include "game/lobby/MenuUI.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/RewardRow.h"

COMPONENT(CustomizePlaceExpandUI)

void CustomizePlaceExpandUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    DecoObjectController& island = *DecoObjectController::Instance();
    auto next = island.GetNextPlaceData();
    if (!next) return Close();
    _tfName->show(next->local_name);
    _tfInviteValue->show("local_plus_extend", next->invite_slot_max);
    _tfPointValue->show("local_plus_extend", next->extend_deco_max);
    rewards->show(next->ListRewardInfo());
    buyBtn->show(_price = {DefsValue::E_MoneyType::Heart, BigInteger(next->open_fee)});
    // If this runs again while the preview is on, texts and price are renewed, but the camera is
    // not sent off a second time.
    if (std::exchange(_isPreviewed, true)) return;
    UIManager::Instance().menuUI->OnClickCloseMainMenu(false);
    CameraManager& cameras = *CameraManager::Instance();
    const auto& view = island.GetDecoPlaceObject(next->id)->camPreviewInfo;
    cameras.cameraMoveController->MoveCameraByFixingPosition({view.pos, view.rot, view.fov}, CameraViewType::Normal);
}

void CustomizePlaceExpandUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    if (!std::exchange(_isPreviewed, false) || !GamePlayManager::Instance()->IsGamePlay()) return;
    DecoObjectController::Instance()->ClosePreviewNextPlace();
    CameraManager::Instance()->cameraMoveController->FlyHome();
}

void CustomizePlaceExpandUI::OnClickBuyPlace() {
    // The flag also stops a second tap from buying once more after the first has gone through.
    if (!_isPreviewed || !canPayOrOffer(_price)) return;
    // Must be cleared before closing, since OnCloseStart reads it and would otherwise end the
    // preview and send the camera home during the purchase.
    _isPreviewed = false;
    Close();
    DecoObjectController::Instance()->BuyNextPlace();
}
