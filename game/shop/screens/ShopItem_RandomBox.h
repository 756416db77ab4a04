#pragma once

#include "game/shop/screens/ShopItemBase.h"
#include "game/shop/screens/ShopPriceButton.h"

class LocalFont;

/// A box, one at a time or many, with the way to its odds.
class ShopItem_RandomBox : public ShopItemBase {
public:
    FIELDS(ShopItem_RandomBox, multiButton, canAdOpenCountTxt)
    OPERATIONS(ShopItem_RandomBox, OnClickBuyMany, OnClickBtnTooltip)

    void InfoUpdate() override;
    void OnClickBuyMany();
    void OnClickBtnTooltip();

private:
    Ref<ShopPriceButton> multiButton;
    Ref<LocalFont> canAdOpenCountTxt;
};
