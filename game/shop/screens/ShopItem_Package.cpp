/*
 * Fills a package card and sends its tap to the offer's popup instead of buying at once. InfoInit
 * sets what belongs to the row, its value label and rewards; InfoUpdate sets what changes with
 * time: time left, sale tag, new mark and subscription.
 */
#include "game/shop/screens/ShopItem_Package.h"

#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/shop/rows/ShopPackage.h"
#include "game/shop/screens/LimitPackageTimer.h"
#include "game/shop/screens/PackageRewardSlot.h"
#include "game/shop/screens/PackageSaleTag.h"
#include "game/shop/screens/ShopItemBase.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(ShopItem_Package)

void ShopItem_Package::InfoInit(const std::shared_ptr<ShopBase>& shopBase, Callback<void()> buyCompleteAction) {
    amountText = nullptr; // the only label of that name on a card is its first reward's
    ShopItemBase::InfoInit(shopBase, buyCompleteAction);
    const CSVData::ShopData& row = *shopBase->shopData;
    packageValueObj->setShown(!row.package_value.empty() && row.package_value != "0");
    packageValueText->showPlain(row.package_value);
    // The cast is unchecked, so the row handed in has to be a ShopPackage.
    PackageRewardSlot::ShowAll(*rewardSlot, static_cast<const ShopPackage&>(*shopBase).ShopProductList());
}

void ShopItem_Package::InfoUpdate() {
    ShopItemBase::InfoUpdate();
    const ShopManager& shop = *ShopManager::Instance();
    const CSVData::ShopData& row = *_shopBase->shopData;
    // The first match wins: a package both new and recommended shows the time it has left as new.
    timer->show(shop.IsNewPackage(row.id)         ? shop.GetNewPackageRemainTime(row.id)
                : shop.IsRecommendPackage(row.id) ? shop.GetRecommendPackageRemainTime(row.id)
                                                  : shop.GetOfferRemainTime(row));
    packageSale->show(row.id);
    newObj->setShown(LocalUserInfo::Instance()->IsPackageNewMark(row.id));
    // Being subscribed is read from the row being off sale; the manage button then replaces the
    // price.
    const bool isSubscribed = row.category == ShopCategoryType::Subscribe && !shop.IsOnSale(row);
    subscribedObj->setShown(isSubscribed);
    manageBtn->setShown(isSubscribed);
    buyButton->object().setShown(!isSubscribed);
}

void ShopItem_Package::_OnClickBuyItem() {
    ShopManager& shop = *ShopManager::Instance();
    // An offer without a remaining time counts as 1, so it opens; at 0 or less the tap does
    // nothing.
    if (shop.GetOfferRemainTime(*_shopBase->shopData).value_or(1) > 0)
        shop.OpenPackagePopupUI(PackageSubscribePathInType::Shop, _shopBase->shopData);
}
