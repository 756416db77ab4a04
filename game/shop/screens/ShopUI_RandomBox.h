#pragma once

#include "game/shop/screens/ShopCategoryBase.h"

class PayButton;

/// Boxes of one kind. Those that draw from a pool of the day can be restocked for rubies.
class ShopUI_RandomBox : public ShopCategoryBase {
public:
    FIELDS(ShopUI_RandomBox, resetBtn)
    OPERATIONS(ShopUI_RandomBox, OnClickResetRandomBoxPool)

    void InfoUpdate() override;
    void OnClickResetRandomBoxPool();

private:
    OptionalRef<PayButton> resetBtn;
};
