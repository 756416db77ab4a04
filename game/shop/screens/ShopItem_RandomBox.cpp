/*
 * Shows a box with one price button for a single one and another for multi_gacha_count of them,
 * both fed from the same row. InfoUpdate sets everything itself without the base's version. Buying
 * many waits for the server ping, and the tooltip opens the odds for the row.
 */
#include "game/shop/screens/ShopItem_RandomBox.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/shop/rows/Shop_Item.h"
#include "game/shop/screens/ShopPing.h"
#include "game/shop/screens/ShopPriceButton.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(ShopItem_RandomBox)

static int manyBoxes() { return CSVDataManager::Instance().constantData().multi_gacha_count; }

void ShopItem_RandomBox::InfoUpdate() {
    const auto& box = static_cast<const Shop_Item&>(*_shopBase);
    nameText->showPhrase(box.shopData->GetLocalName());
    // Passing 1 lets the button show its count; left out, the count label would stay hidden.
    buyButton->show(box, 1);
    multiButton->show(box, manyBoxes());
    multiButton->object().setShown(box.IsSoldByTheHeap());
    // An ads row with ItemCount() at 0 is opened for an ad. The label then puts AdRemainCount()
    // over ad_cooltime, so 2 and 5 read 2 / 5.
    const bool isForAd = box.adsItem && box.ItemCount() == 0;
    canAdOpenCountTxt->object().setShown(isForAd);
    if (isForAd) canAdOpenCountTxt->showPlain("{0} / {1}", box.adsItem->AdRemainCount(), box.shopData->ad_cooltime);
}

void ShopItem_RandomBox::OnClickBuyMany() {
    afterShopPing(*this, {this, [this] { _Buy(manyBoxes()); }});
}

void ShopItem_RandomBox::OnClickBtnTooltip() {
    const CSVData::ShopData& row = *_shopBase->shopData;
    UIManager::Instance().Show(
        E_UIType::GachaDropProbabilityUI,
        UI::UIParamGachaDropProbabilityData{GachaDropProbabilityDataType::Shop, row.GetLocalName(),
                                            Phrase(row.local_desc, row.product_item_amount), row.GetIcon(), row.id});
}
