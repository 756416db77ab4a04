/*
 * Fills a ruby tile: the amount is the row's own plus the bonus, and where there is a bonus its
 * line takes the place of the name.
 */
#include "game/shop/screens/ShopItem_Currency.h"

#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/localization/Phrase.h"
#include "game/shop/rows/ShopCurrency.h"
#include "game/shop/screens/ShopPriceButton.h"

COMPONENT(ShopItem_Currency)

void ShopItem_Currency::InfoUpdate() {
    const int bonus = ShopCurrency::BonusOf(*_shopBase->shopData);
    buyButton->show(*_shopBase);
    // 100 in the row and a bonus of 20 show as 120.
    amountText->showPlain("{0}", _shopBase->shopData->product_item_amount + bonus);
    nameText->object().setShown(bonus == 0);
    nameText->show("local_currency");
    bonusObj->setShown(bonus > 0);
    bonusInfoTxt->showPlain("({0} +{1})", Phrase("local_bonus"), bonus); // the amount counts it already
}
