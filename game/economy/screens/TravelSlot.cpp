/*
 * Shows a travel area in a row and keeps it current through the element's onUpdateInfo. SetData
 * moves the subscription with _Follow and fills in the icon and name, while UpdateInfo redraws
 * what depends on the area's state. Clicks raise the level, move the camera there or open the
 * popup that sells the area. Disabling the row ends the subscription, and SetData starts a new
 * one.
 */
#include "game/economy/screens/TravelSlot.h"

#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/rewards/screens/BaseUpgradeButton.h"
#include "game/rewards/screens/BaseUpgradeButtonState.h"
#include "game/rewards/screens/PayButton.h"
#include "game/scenery/TravelArea.h"
#include "game/scenery/TravelPlace.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/TravelerParams.h"

COMPONENT(TravelSlot)

void TravelSlot::SetData(TravelElement& element) {
    _Follow(&element);
    // SetData can run again on the same row, so the button is released before it is set up anew.
    upgradeBtn->Release();
    upgradeBtn->Init(DefsValue::E_MoneyType::Gold, {this, &TravelSlot::OnUpdateLevel});
    upgradeBtn->object().setTag(element.GetAreaId() == 1 ? "Tag_FirstAreaLevelUpBtn" : "");
    areaIcon->setSprite(element.GetTravelTableData().GetIcon());
    nameTxt->show(element.GetTravelTableData().local_name);
    UpdateInfo();
}

void TravelSlot::onDisable() { _Follow(nullptr); }

void TravelSlot::_Follow(Found<TravelElement> element) {
    // The listener is removed only while the controller noted at subscription still exists;
    // without it the element is left alone. This comes before the new element is stored, as
    // nothing leads to the old one afterwards.
    if (_element && _elementOwner) _element->onUpdateInfo.remove(this, &TravelSlot::UpdateInfo);
    _element = element;
    if (!element) return;
    // Noted at each subscription, so that the check above concerns the controller this element was
    // followed under.
    _elementOwner = TravelAreaController::Instance();
    element->onUpdateInfo.add(this, &TravelSlot::UpdateInfo);
}

void TravelSlot::UpdateInfo() {
    const TravelElement& area = *_element;
    lockIcon->setShown(!area.IsView());
    levelTag->setShown(area.IsOpen());
    product->setShown(area.IsView());
    productTxt->showPlain("+{0}", area.GetTotalGold());
    termTxt->show("local_travel_sec", area.GetTravelTableData().product_gold_term);
    conditionTxt->object().setShown(!area.IsView());
    // An open area shows either the upgrade button or maxLevel, and one that isn't open shows
    // neither.
    upgradeBtn->object().setShown(area.IsOpen() && !area.IsMaxLevel());
    maxLevel->setShown(area.IsOpen() && area.IsMaxLevel());
    openAble->setShown(area.IsOpenAble());

    if (area.IsOpen()) return _ShowOpen();
    if (area.IsOpenAble()) return _ShowOpenAble();
    // A locked area names the one with the next lower id, so area 4 names area 3. If none is
    // found, the text stays as it was.
    if (auto before = TravelAreaController::Instance()->GetTravelElement(area.GetAreaId() - 1))
        conditionTxt->show("local_landmark_discovery_value", Phrase(before->GetTravelTableData().local_name));
}

void TravelSlot::_ShowOpen() {
    levelTxt->showPhrase(Phrase::level(_element->GetLevel()));
    nextTxt->showPlain("+{0}", Phrase("local_star_per_second", _element->GetIncreaseProductGoldPerSecond()));
    upgradeBtn->GetButtonState()->SetValue(_element->GetLevelUpgradeFee());
}

void TravelSlot::_ShowOpenAble() {
    openBtn->show(_element->UpgradePrice());
    // A need of 0 rubies shows openTxt and a need above 0 shows the ruby button, so the two are
    // never seen together.
    openTxt->setShown(_element->NeedRuby() == 0);
    rubyBtn->object().setShown(_element->NeedRuby() > 0);
    rubyBtn->show({DefsValue::E_MoneyType::Ruby, _element->NeedRuby()});
}

void TravelSlot::OnUpdateLevel() {
    // The element is none after onDisable, and UpgradeLevel can refuse; in both cases no effect
    // plays.
    if (!_element || !_element->UpgradeLevel()) return;
    // One effect goes to the area's place in the world, the other to the button in this row.
    MessageSender::Instance().TravelAreaLevelUpEffectToWorld(_element->GetTravelPosition());
    MessageSender::Instance().TravelAreaLevelUpEffect(upgradeBtn->transform().position());
    play(object(), "LevelUp");
}

void TravelSlot::OnClickFocusTravelArea() {
    // An area that isn't open, or has no object in the world, leaves the camera as it is.
    Ref<TravelArea> area = _element->IsOpen() ? _element->GetTravelObject() : nullptr;
    if (!area) return;
    const auto& pose = area->camPreviewInfo;
    CameraManager& cameras = *CameraManager::Instance();
    cameras.cameraMoveController->MoveCameraByFixingPosition({pose.pos, pose.rot, pose.fov}, CameraViewType::Normal);
    // Home comes from the place the area belongs to, not from the preview pose that the camera has
    // just been sent to.
    cameras.SetHome(area->travelPlace()->placeCameraData->cameraBaseData);
}

void TravelSlot::OnClickOpenTravelSellInfo() {
    // The popup is given the same element that this row follows.
    UIManager::Instance().Show(E_UIType::TravelAreaOpenPopupUI, UI::UIParamTravelOpenPopup{_element});
}
