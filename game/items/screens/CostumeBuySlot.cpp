/*
 * Fills one slot of the shop and keeps its ownership marks current. Init writes what stays fixed
 * for a costume; _SetFee handles what depends on the inventory, first from Init and then on each
 * AddCostumeItem message. A click on a costume not yet owned opens the wardrobe with it.
 */
#include "game/items/screens/CostumeBuySlot.h"

#include "game/data/tables/TravelerData.h"
#include "game/items/Costumes.h"
#include "game/items/InventoryController.h"
#include "game/rewards/screens/PayButton.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(CostumeBuySlot)

void CostumeBuySlot::Init(const CSVData::CostumeData& costume) {
    _costumeData = &costume;
    costumeImg->setSprite(costume.GetIcon());
    costumeNameTxt->show(costume.local_name);
    // The row is used directly, so traveler_id has to be in the traveler table.
    characterNameTxt->showPhrase(CSVDataManager::Instance().GetTravelerData(costume.traveler_id)->GetLocalName());
    characterNameTxt->font()->setAlpha(LocalUserInfo::Instance()->IsHaveTraveler(costume.traveler_id) ? 1 : 0.5f);
    basicPriceTxt->showPlain("{0}", Costumes::BasePrice(costume).amount.toInt());
    previewBtn->show(Costumes::SalePrice(costume));
    _SetFee();
    // Init may run again for another costume. Dropping the old listener first keeps _SetFee from
    // being called twice for one message.
    _messages.StopListening();
    _messages.Listen(eMESSAGE_CODE::AddCostumeItem, this, &CostumeBuySlot::_SetFee);
}

void CostumeBuySlot::_SetFee() {
    bool isOwned = InventoryController::Instance()->IsHaveItem(_costumeData->id);
    costumeImg->setAlpha(isOwned ? 0.5f : 1);
    ownObj->setShown(isOwned);
    salePriceObj->setShown(!isOwned);
}

void CostumeBuySlot::OnClickShowPreviewCostume() {
    // _costumeData is null until Init has run.
    if (!_costumeData || InventoryController::Instance()->IsHaveItem(_costumeData->id)) return;
    UIManager& screens = UIManager::Instance();
    if (screens.IsOpen(E_UIType::BannerUI)) screens.Close(E_UIType::BannerUI);
    screens.Show(E_UIType::WardrobeUI, UI::UIParamWardrobeData::Of(_costumeData->traveler_id, true, _costumeData->id));
}
