#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/rewards/Price.h"
#include "game/shop/ShopBase.h"
#include "game/shop/rows/ShopAdsItem.h"

#include <optional>

class LocalFont;

/// Shows what pays for a row as things stand: tickets, an ad, the store or the game's money. It is `shop-price`.
class ShopPriceButton : public Component {
public:
    FIELDS(ShopPriceButton, countTxt, adObj, priceIcon, priceText, fullPriceObj, basicPriceTxt, rubySaleObj,
           rubySalePerTxt, notificationObj)

    /// `count` is told where boxes are bought by the number.
    void show(const ShopBase& item, std::optional<int> count = std::nullopt);
    /// What so many cost in the game's own money or tickets; free where an ad or the store takes it.
    static Price PriceOf(const ShopBase& item, int count);

private:
    void _ShowAd(const ShopAdsItem& ad);
    void _ShowPrice(const Price& price, int fullPrice, bool isCounted);
    void _ShowIcon(Asset<Sprite> icon);
    void _Light(bool isLit, bool takesRubies = false);

    Ref<LocalFont> countTxt, priceText, basicPriceTxt, rubySalePerTxt;
    Ref<Image> priceIcon;
    Ref<Object> adObj, fullPriceObj, rubySaleObj, notificationObj;
    std::string _look = "button";
};
