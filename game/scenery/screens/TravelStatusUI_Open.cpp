/*
 * Fills a badge with the price of one area and keeps its look in step with what the player can
 * pay. SetInfo binds the badge to an element and listens to it; from then on OnUpdateInfo rewrites
 * the texts, and changes the colours and the hopping only when the answer flips. A click hands the
 * element to the popup.
 */
#include "game/scenery/screens/TravelStatusUI_Open.h"

#include "engine/motion/TweenGroup.h"
#include "engine/ui/ScreenDrawing.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelElement.h"
#include "game/items/InventoryController.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/TravelerParams.h"

COMPONENT(TravelStatusUI_Open)

void TravelStatusUI_Open::SetInfo(TravelElement& element) {
    // The former element has to let go first, or its updates would go on refreshing a badge that
    // shows another area.
    if (_travelElement) _travelElement->onUpdateInfo.remove(this, &TravelStatusUI_Open::OnUpdateInfo);
    _travelElement = &element;
    element.onUpdateInfo.add(this, &TravelStatusUI_Open::OnUpdateInfo);

    const CSVData::TravelAreaData& row = element.GetTravelTableData();
    _icon->setSprite(row.GetIcon());
    _material->setShown(row.need_material_id > 0);
    // Without a material, the row has no item to look up.
    if (_material->shown())
        _needMaterialIcon->setSprite(InventoryController::Instance()->GetItem(row.need_material_id)->GetIcon());
    screenDrawing().showWhole(object());
    SetTargetPosition(element.GetTravelOpenPosition() + _positionOffset);
    // An empty state differs from both true and false, so the next OnUpdateInfo sets the look even
    // if the answer is the same as for the last area.
    _bCurrentOpenAble.reset();
    object().show();
    OnUpdateInfo();
    Execute(0);
}

void TravelStatusUI_Open::OnUpdateInfo() {
    // A change of gold can arrive before any area has been set.
    if (!_travelElement) return;
    const bool canOpen = _CheckCanUpgrade();
    if (std::exchange(_bCurrentOpenAble, canOpen) != canOpen) _ShowLook(canOpen);
    _tfPrice->showPlain("{0}", _travelElement->GetOpenFee());
    const CSVData::TravelAreaData& row = _travelElement->GetTravelTableData();
    if (_material->shown())
        _txtNeedMaterial->showPlain("{0}/{1}", InventoryController::Instance()->GetItemCount(row.need_material_id),
                                    row.need_material_count);
}

bool TravelStatusUI_Open::_CheckCanUpgrade() const {
    const int rubies = _travelElement->NeedRuby();
    // Rubies are the other way to pay. The test for more than 0 matters: a need of 0 would
    // otherwise be met by a total of 0.
    return _travelElement->IsUpgradeAble() || (rubies > 0 && MoneyDataController::Instance()->GetTotalRuby() >= rubies);
}

void TravelStatusUI_Open::_ShowLook(bool canOpen) {
    _bg->setStyle(canOpen ? "button" : "button-quiet");
    for (const Ref<LocalFont>& text : {_tfPrice, _txtNeedMaterial})
        text->font()->setColor(canOpen ? _ableFontColor : _disableFontColor);
    TweenGroup hopping(object(), "Able");
    // Called on a change only, so a hop under way isn't restarted by each update.
    canOpen ? hopping.restart() : hopping.reset();
}

void TravelStatusUI_Open::OnClickOpenTravelSellUI() {
    // Asked again at the click, as the area may have changed since the badge was set.
    if (_travelElement && _travelElement->IsOpenAble())
        UIManager::Instance().Show(E_UIType::TravelAreaOpenPopupUI, UI::UIParamTravelOpenPopup{_travelElement});
}
