#pragma once

#include "game/Engine.h"
#include "game/framework/localization/LocalFont.h"

/// The costumes that are on sale now, among the news. It hides while there are none.
class ShopUI_CostumeDisplay : public Component {
public:
    FIELDS(ShopUI_CostumeDisplay, remainSaleTimeTxt, buySlot)
    void Init();

private:
    Ref<LocalFont> remainSaleTimeTxt;
    Ref<Object> buySlot;
};
