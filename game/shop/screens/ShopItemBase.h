#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/shop/screens/ShopPriceButton.h"

class LocalFont;
class ShopBase;

/// Shows one thing that the shop sells, and lets the player buy it. As it stands it is a `shop-tile` that says how
/// many.
class ShopItemBase : public Component {
public:
    FIELDS(ShopItemBase, buyButton, nameText, amountText, productIcon, diaBonus, diaBonusAmount, adPointObj,
           adPointText)
    OPERATIONS(ShopItemBase, OnClickBuy)

    virtual void InfoInit(const std::shared_ptr<ShopBase>& shopBase, Callback<void()> buyCompleteAction);
    /// Whoever shows it calls this when prices or goods may have changed.
    virtual void InfoUpdate();
    void OnClickBuy();

protected:
    /// The server is there.
    virtual void _OnClickBuyItem() { _Buy(1); }
    void _Buy(int count);
    void onDestroy() override;

    Ref<ShopPriceButton> buyButton;
    Ref<LocalFont> nameText;
    OptionalRef<LocalFont> amountText, diaBonusAmount, adPointText;
    Ref<Image> productIcon;
    OptionalRef<Object> diaBonus, adPointObj; ///< what comes along with real money, and with an ad
    std::shared_ptr<ShopBase> _shopBase;
    Callback<void()> _buyCompleteAction;
};
