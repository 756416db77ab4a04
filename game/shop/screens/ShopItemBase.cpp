/*
 * Shows one shop row and starts its purchase. InfoInit binds the widget to the row and has to run
 * before InfoUpdate or _Buy, which use that row without checking it. A click passes through the
 * shop ping first.
 */
#include "game/shop/screens/ShopItemBase.h"

#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/Price.h"
#include "game/shop/ShopBase.h"
#include "game/shop/screens/ShopPing.h"
#include "game/shop/screens/ShopPriceButton.h"

COMPONENT(ShopItemBase)

void ShopItemBase::InfoInit(const std::shared_ptr<ShopBase>& shopBase, Callback<void()> buyCompleteAction) {
    _shopBase = shopBase;
    // Only a callback that is set gets registered. It is kept so that onDestroy can remove it from
    // the row, which may live on without this widget.
    if ((_buyCompleteAction = buyCompleteAction)) shopBase->onBuyComplete.add(buyCompleteAction);
    const CSVData::ShopData& row = *shopBase->shopData;
    object().setName("item" + std::to_string(row.id));
    productIcon->setSprite(row.GetIcon());
    if (diaBonus) {
        diaBonus->setShown(row.price_type == DefsValue::E_MoneyType::InApp && row.bonus_mileage > 0);
        diaBonusAmount->showPlain("+{0}", row.bonus_mileage);
    }
    if (adPointObj) {
        adPointObj->setShown(bool(shopBase->adsItem));
        adPointText->showPlain("+{0}", CSVDataManager::Instance().constantData().point_reward_added_point_by_ads);
    }
    InfoUpdate();
}

void ShopItemBase::onDestroy() {
    if (_shopBase) _shopBase->onBuyComplete.remove(_buyCompleteAction);
}

void ShopItemBase::InfoUpdate() {
    nameText->showPhrase(_shopBase->shopData->GetLocalName());
    if (amountText) amountText->showPlain("×{0}", _shopBase->shopData->product_item_amount);
    buyButton->show(*_shopBase);
}

void ShopItemBase::OnClickBuy() { afterShopPing(*this, {this, &ShopItemBase::_OnClickBuyItem}); }

void ShopItemBase::_Buy(int count) {
    // Stops before the row is touched if the player cannot pay for the whole count.
    if (!canPayOrTell(ShopPriceButton::PriceOf(*_shopBase, count))) return;
    _shopBase->widget = &productIcon->object();
    // Has to be set before BuyItem, as the price and the number of draws are worked out from it.
    _shopBase->MultiCount = count;
    _shopBase->BuyItem();
}
