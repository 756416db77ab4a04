/*
 * Decides how a row is paid for and dresses the button to match. show asks PriceOf for the price
 * and then takes one of three ways: _ShowAd for an ads row that tickets don't pay for, the store's
 * price text for real money, and _ShowPrice for tickets or game money. _ShowIcon and _Light do the
 * icon and the colours for them.
 */
#include "game/shop/screens/ShopPriceButton.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Text.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Price.h"
#include "game/shop/ShopBase.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/shop/rows/Shop_Item.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(ShopPriceButton)

using DefsValue::E_MoneyType;

// A Shop_Item works out its own price from count; for other rows count changes nothing, and they
// cost their single price.
Price ShopPriceButton::PriceOf(const ShopBase& item, int count) {
    if (auto withTicket = dynamic_cast<const Shop_Item*>(&item)) return withTicket->PriceOf(count);
    const E_MoneyType type = item.shopData->price_type;
    return type == E_MoneyType::InApp || type == E_MoneyType::Ads ? Price() : Price{type, item.shopData->Price()};
}

void ShopPriceButton::show(const ShopBase& item, std::optional<int> count) {
    const Price price = PriceOf(item, count.value_or(1));
    const bool isForAd = item.adsItem && !price.takesItems();
    // The branches below show just their own parts, so whatever an earlier call left is hidden
    // first.
    for (const Ref<Object>& part : {adObj, fullPriceObj, rubySaleObj}) part->hide();
    countTxt->object().setShown(count && !isForAd);
    countTxt->show("local_event_common_count", count.value_or(1));
    // The mark means that something can be had without money: an ad is ready, or enough tickets
    // are held.
    notificationObj->setShown(isForAd ? item.adsItem->IsActive() : price.takesItems() && canPay(price));
    // Only a waiting ad blocks the tap; a price the player can't pay looks dull but can still be
    // tapped.
    get<Button>()->setInteractable(!isForAd || item.adsItem->IsActive());
    if (isForAd) return _ShowAd(*item.adsItem);
    if (item.shopData->price_type == E_MoneyType::InApp) {
        _ShowIcon({});
        return priceText->showPlain(item.StorePriceText());
    }
    auto withTicket = dynamic_cast<const Shop_Item*>(&item);
    _ShowPrice(price, withTicket ? withTicket->FullPriceOf(count.value_or(1)) : item.shopData->Price(),
               count.has_value());
}

void ShopPriceButton::_ShowAd(const ShopAdsItem& ad) {
    constexpr int skipTicket = DefsValue::ConstantValue::AD_SKIP_TICKET_ID;
    // Skip tickets count only while the ad is ready, so during a wait the button doesn't offer
    // them; 3 of them read 3/1.
    const int skips = ad.IsActive() ? InventoryController::Instance()->GetItemCount(skipTicket) : 0;
    _Light(ad.IsActive());
    adObj->setShown(skips == 0);
    _ShowIcon(skips > 0 ? DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Item, skipTicket) : Asset<Sprite>());
    if (skips > 0)
        priceText->showPlain("{0}/{1}", skips, 1);
    else if (!ad.IsCounted() && ad.CoolTimeEnd() > GameTimer::Instance().CurrentTime())
        priceText->countDownTo(ad.CoolTimeEnd(), {.style = TimeStyle::Minutes});
    else
        priceText->show(ad.IsCounted() ? "local_veiw_ad" : "local_free");
}

void ShopPriceButton::_ShowPrice(const Price& price, int fullPrice, bool isCounted) {
    _Light(canPay(price), price.takesMoney() && price.moneyType == E_MoneyType::Ruby);
    if (price.takesItems()) {
        _ShowIcon(DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Item, price.itemId));
        const int held = InventoryController::Instance()->GetItemCount(price.itemId);
        // Holding 7 of the 10 needed reads 7/10 for a counted buy and just 7 otherwise.
        return priceText->showPlain(isCounted ? "{0}/{1}" : "{0}", held, price.itemCount);
    }
    _ShowIcon(DefsFunc::GetMoneyIcon(price.moneyType));
    priceText->showPhrase(Phrase::count(price.amount));
    // Equal prices mean no sale and end here; 80 against a full price of 100 goes on to show the
    // 100 and the sale's percentage.
    if (price.amount == fullPrice) return;
    fullPriceObj->show();
    rubySaleObj->show();
    basicPriceTxt->showPlain("{0}", fullPrice);
    rubySalePerTxt->showPlain("-{0}", Phrase::percent(LocalUserInfo::Instance()->GetShopRubySalePercent() / 100.));
}

void ShopPriceButton::_ShowIcon(Asset<Sprite> icon) {
    priceIcon->object().setShown(bool(icon));
    priceIcon->setSprite(icon);
}

void ShopPriceButton::_Light(bool isLit, bool takesRubies) {
    const std::string look = !isLit ? "button-off" : takesRubies ? "button-ruby" : "button";
    // _look remembers the last style, so restyling is skipped when nothing changed; its first
    // value has to match the style the button is laid out in.
    if (std::exchange(_look, look) == look) return;
    get<Panel>()->setStyle(look);
    for (const Ref<LocalFont>& label : {countTxt, priceText}) label->font()->setStyle(look);
    basicPriceTxt->font()->setStyle(isLit ? "price-note" : "price-note-off");
}
