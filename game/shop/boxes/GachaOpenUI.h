#pragma once

#include "game/shop/screens/ShopPriceButton.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"
#include "game/ui/params/ShopParams.h"

class BoxOpening;
class LocalFont;

/// Shows what a box gave, which the player has already. A box of the shop can be bought again from here.
class GachaOpenUI : public UIBase {
public:
    FIELDS(GachaOpenUI, categoryTagTxt, opening, regachaBtnObj, regachaBtn)
    OPERATIONS(GachaOpenUI, OnClickBuyItem)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    bool BackKey() override { return true; } ///< what it shows is to be seen first
    Routine OnClickBuyItem();

private:
    void onFrame() override;

    Ref<BoxOpening> opening;
    Ref<Object> regachaBtnObj;
    Ref<ShopPriceButton> regachaBtn;
    Ref<LocalFont> categoryTagTxt;
    UI::UIParamGachaOpenData _gachaOpenData;
    Price _again; ///< free for what can't be bought again
};
