/*
 * Shows the costumes on sale with a countdown, or the waiting text when there are none. Init does
 * it in one pass, and the end of the countdown calls _ShowPanel to swap back to the waiting text.
 */
#include "game/shop/screens/ShopUI_CostumeDisplay.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/CostumeData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/CostumeShopDisplayController.h"
#include "game/items/screens/CostumeBuySlot.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(ShopUI_CostumeDisplay)

void ShopUI_CostumeDisplay::Init() {
    const auto& sale = *CostumeShopDisplayController::Instance();
    std::vector<Found<CSVData::CostumeData>> costumes;
    // Ids without a row in the table are dropped, and the panel goes by what was found, so a list
    // of three unknown ids counts as no sale.
    for (int id : sale.CurrentCostumeSaleList())
        if (auto costume = CSVDataManager::Instance().GetCostumeData(id)) costumes.push_back(costume);
    _ShowPanel(!costumes.empty());
    if (costumes.empty()) return;
    showSlots(*buySlot, int(costumes.size()),
              [&](Object& slot, int i) { slot.get<CostumeBuySlot>()->Init(*costumes[size_t(i)]); });
    remainSaleTimeTxt->countDownTo(GameTimer::Instance().CurrentTime() + sale.RemainCostumeSaleTime(),
                                   {.style = TimeStyle::OneUnit,
                                    .key = "costumeshop_remain_sale_time",
                                    .ended = {this, [this] { _ShowPanel(false); }}});
}

void ShopUI_CostumeDisplay::_ShowPanel(bool hasSale) {
    newCostumePanel->setShown(hasSale);
    waitUpdateTextObj->setShown(!hasSale);
}
