#pragma once

#include "game/framework/localization/Phrase.h"
#include "game/shop/screens/ShopCategoryBase.h"

/// A section that says beside its heading how much of its goods the player has.
class ShopUI_Goods : public ShopCategoryBase {
public:
    FIELDS(ShopUI_Goods)
    void InfoUpdate() override;

private:
    Phrase _Held() const;
};
