/*
 * Declares the window that stands between choosing a row and paying for it.
 */
#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"

/// Asks once more before the store asks for real money.
class ShopUI_PurchasePopup : public UIBase {
public:
    FIELDS(ShopUI_PurchasePopup, inappTitleTxt, inappIconImg, bonusObj, bonusInfoTxt, priceText, withdrawalObj)
    OPERATIONS(ShopUI_PurchasePopup, OnClickBtnPurchase)

    void OnOpenStart(const UI::UIParam& param) override;
    // A coroutine, because it waits for the server before it buys.
    Routine OnClickBtnPurchase();

private:
    Ref<LocalFont> inappTitleTxt, bonusInfoTxt, priceText;
    Ref<Image> inappIconImg;
    Ref<Object> bonusObj, withdrawalObj;
    // Emptied by the first accepted click, so that one opening buys at most once.
    Callback<void()> _buttonAction;
};
