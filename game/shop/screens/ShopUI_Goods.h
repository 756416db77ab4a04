#pragma once

#include "game/framework/localization/Phrase.h"
#include "game/shop/screens/ShopCategoryBase.h"

/// A section that says beside its heading how much of its goods the player has.
class ShopUI_Goods : public ShopCategoryBase {
public:
    FIELDS(ShopUI_Goods)
    OPERATIONS(ShopUI_Goods, OnClickShowGuide)
    void InfoUpdate() override;
    void OnClickShowGuide(int guideId);

private:
    Phrase _Held() const;
};
