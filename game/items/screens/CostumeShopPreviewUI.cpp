/*
 * Shows a costume's model and, outside an event, a button that makes it of cloth. Opening takes
 * the costume and the event flag from the parameter. The flag decides whether EventUI or the top
 * bar gives way, and whether closing brings EventUI back. _ShowFee sets the button from the
 * inventory on opening and after each click.
 */
#include "game/items/screens/CostumeShopPreviewUI.h"

#include "game/items/Costumes.h"
#include "game/items/InventoryController.h"
#include "game/items/models/TravelerModelView.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(CostumeShopPreviewUI)

void CostumeShopPreviewUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto opened = param.as<UI::UIParamCostumePreviewData>();
    _costumeData = CSVDataManager::Instance().GetCostumeData(opened->costumeId);
    _isFromEvent = opened->isFromEvent;
    titleTxt->showPlain("{0} · {1}", Phrase(_costumeData->local_name), Phrase("local_acc_preview"));
    modelView->ShowTraveler(_costumeData->traveler_id, _costumeData->id);
    getButton->object().parent()->setShown(!_isFromEvent);
    _ShowFee();
    if (_isFromEvent)
        UIManager::Instance().HideUI(E_UIType::EventUI, false);
    else
        keep(hideTopBar());
}

void CostumeShopPreviewUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    // Clears the stored template, so that enabling the view later does not bring this model back.
    modelView->Close();
    if (_isFromEvent) UIManager::Instance().ShowUI(E_UIType::EventUI);
}

void CostumeShopPreviewUI::_ShowFee() {
    if (InventoryController::Instance()->IsHaveItem(_costumeData->id))
        getButton->showClosed("local_costume_owned");
    else
        getButton->show(Costumes::ClothPrice(*_costumeData));
}

void CostumeShopPreviewUI::OnClickGet() {
    Price cloth = Costumes::ClothPrice(*_costumeData);
    // The same Price is checked and paid. The button is drawn again in either case, and turns to
    // the owned text once the costume is in the inventory.
    if (canPayOrOffer(cloth)) Costumes::Buy(*_costumeData, cloth);
    _ShowFee();
}
