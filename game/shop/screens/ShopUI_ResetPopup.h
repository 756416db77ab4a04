#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/Price.h"

class PayButton;

/// Asks inside the shop whether the boxes of one kind should be filled anew, and does it.
class ShopUI_ResetPopup : public Component {
public:
    FIELDS(ShopUI_ResetPopup, _detailTxt, confirmBtn)
    OPERATIONS(ShopUI_ResetPopup, OnClickConfirm)

    /// What it costs to restock accessories, decorations or recipes.
    static Price PriceOf(ShopCategoryType category);
    void Init(ShopCategoryType category);
    void OnClickConfirm();

private:
    Ref<LocalFont> _detailTxt;
    Ref<PayButton> confirmBtn;
    ShopCategoryType _shopCategoryType{};
};
