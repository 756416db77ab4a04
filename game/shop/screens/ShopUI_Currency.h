#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"
#include "game/shop/screens/ShopCategoryBase.h"

/// Rubies, and below them those that the points of ads are traded for.
class ShopUI_Currency : public ShopCategoryBase {
public:
    FIELDS(ShopUI_Currency, currentAdPointTxt, adPointBar, getRubyCountTxt, rubyBtn)
    OPERATIONS(ShopUI_Currency, OnClickAdPointReward)

    void InfoUpdate() override;
    void OnClickAdPointReward();

private:
    Ref<LocalFont> currentAdPointTxt, getRubyCountTxt;
    Ref<Slider> adPointBar;
    Ref<Button> rubyBtn;
};
