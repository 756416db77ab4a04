/*
 * Declares a shop tile that opens an offer rather than buying, and adds a timer, sale tag, value
 * label and subscribed state to the base tile.
 */
#pragma once

#include "game/shop/screens/ShopItemBase.h"

class LimitPackageTimer;
class LocalFont;
class PackageSaleTag;
class ShopBase;

/// A package or the subscription, which leads to its offer: `package-card`.
class ShopItem_Package : public ShopItemBase {
public:
    FIELDS(ShopItem_Package, rewardSlot, timer, packageValueObj, packageValueText, newObj, packageSale, subscribedObj,
           manageBtn)

    void InfoInit(const std::shared_ptr<ShopBase>& shopBase, Callback<void()> buyCompleteAction) override;
    void InfoUpdate() override;

protected:
    void _OnClickBuyItem() override;

private:
    // While subscribedObj and manageBtn are shown the base's buyButton is hidden, and the other
    // way round.
    Ref<Object> rewardSlot, packageValueObj, newObj, subscribedObj, manageBtn;
    Ref<LimitPackageTimer> timer;
    Ref<PackageSaleTag> packageSale;
    Ref<LocalFont> packageValueText;
};
