#pragma once

#include "game/shop/screens/ShopItemBase.h"

class LocalFont;

/// Rubies, with what a first purchase adds.
class ShopItem_Currency : public ShopItemBase {
public:
    FIELDS(ShopItem_Currency, bonusObj, bonusInfoTxt)
    void InfoUpdate() override;

private:
    Ref<Object> bonusObj;
    Ref<LocalFont> bonusInfoTxt;
};
