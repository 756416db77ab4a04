/*
 * Confirms a purchase before its action runs. OnOpenStart fills in the name, price and bonus and
 * stores the action; the button takes the action out, waits for the server, closes the window and
 * only then buys.
 */
#include "game/shop/offers/ShopUI_PurchasePopup.h"

#include "engine/ui/Image.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/localization/Localization.h"
#include "game/net/WASServerClient.h"
#include "game/shop/InAppManager.h"
#include "game/shop/rows/ShopCurrency.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(ShopUI_PurchasePopup)

void ShopUI_PurchasePopup::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    const auto& offer = *param.as<UI::UIParamBaseInappPop>();
    const CSVData::ShopData& row = *offer.shopData;
    _buttonAction = offer.callAction;
    // Only ad tickets show their amount, so 5 of them read as the name and ×5. The other format
    // has no place for it.
    const bool isCounted = row.category == ShopCategoryType::AdsTicket;
    inappTitleTxt->showPlain(isCounted ? "{0} ×{1}" : "{0}", row.GetLocalName(), row.product_item_amount);
    inappIconImg->setSprite(row.GetIcon());
    const int bonus = ShopCurrency::BonusOf(row);
    bonusObj->setShown(bonus > 0);
    bonusInfoTxt->showPlain("{0} +{1}", Phrase("local_bonus_added"), bonus);
    // The price is the store's own, with 0 in its place when the product is not found.
    auto product = InAppManager::Instance().GetProductInfoByProductName(row.price_id());
    priceText->showPlain(product ? product->price : "0");
    withdrawalObj->setShown(Localization::Instance().currentLanguage == Language::Korean);
}

Routine ShopUI_PurchasePopup::OnClickBtnPurchase() {
    if (!_buttonAction || !WASServerClient::Instance().IsCanCheckPing()) co_return;
    // Taken out before the first wait, so a second click finds it empty and returns.
    const Callback<void()> buy = std::exchange(_buttonAction, {});
    Hold busy = blockInput();
    const bool isThere = co_await serverAnswers();
    // Closes with or without an answer. Without one nothing is bought, and a new try needs the
    // window opened again.
    Close();
    if (isThere) buy();
}
