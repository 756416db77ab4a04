/*
 * Sells one object that gives hearts, whose id comes in as the opening parameter. Opening hides
 * the lobby and the top bar, shows the bonus and the price, and turns the camera to the object if
 * the controller finds it; closing stops that camera view. A click checks that the object is ready
 * and the price can be paid, then has the controller open it.
 */
#include "game/economy/screens/HappyProductObjOpenUI.h"

#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/HappyObjectController.h"
#include "game/economy/screens/PowerUp.h"
#include "game/economy/world/HappyProductObject.h"
#include "game/framework/MessageSender.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ValueParams.h"
#include "game/ui/params/WorldIconInfo.h"

COMPONENT(HappyProductObjOpenUI)

/// An open one counts like a traveler more.
static float heartFactor() { return CSVDataManager::Instance().constantData().product_bonus_scale_by_tourist_count; }
// Built afresh on each call, so the price on the button and the one tested at the click both come
// from the controller's fee at that moment.
static Price nextHeartObjectPrice() {
    return {DefsValue::E_MoneyType::Gold, HappyObjectController::Instance()->MakeFee()};
}

void HappyProductObjOpenUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    // The popup must be opened with a UIParamInt, since the id is read straight from it.
    _dataId = *param.as<UI::UIParamInt>();
    heartUpTxt->showPlain("×{0}", Phrase::percent(heartFactor()));
    openBtn->show(nextHeartObjectPrice());
    if (auto thing = HappyObjectController::Instance()->GetHappyProductObj(_dataId))
        CameraManager::Instance()->targetViewController->StartOffsetTargetView(TargetViewTargetType::LandMark,
                                                                               thing->object(), targetOffset);
}

void HappyProductObjOpenUI::OnClickOpen() {
    HappyObjectController& objects = *HappyObjectController::Instance();
    // The price is tested last, so the player hears of missing gold only for an object that is
    // ready. Either refusal leaves the popup open.
    if (!objects.CanShowReadyUI(_dataId) || !canPayOrTell(nextHeartObjectPrice())) return;
    // The icon is removed, the objects are set up again and the power-up is shown only if the
    // opening succeeded; the popup closes either way.
    if (objects.DoOpenHappyProductObject(_dataId)) {
        MessageSender::Instance().RemoveWorldIconSlot(WorldIcon::E_IconType::HeartProductObj, nullptr);
        objects.InitHappyProductObjects();
        showHeartPowerUp(heartFactor());
    }
    Close();
}

void HappyProductObjOpenUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    if (auto cameras = CameraManager::Instance()) cameras->targetViewController->StopTargetView();
}
