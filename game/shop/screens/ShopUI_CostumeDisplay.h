#pragma once

#include "game/Engine.h"
#include "game/framework/localization/LocalFont.h"

/// The costumes that are on sale now, among the news. Without any it says that some will come.
class ShopUI_CostumeDisplay : public Component {
public:
    FIELDS(ShopUI_CostumeDisplay, remainSaleTimeTxt, buySlot, newCostumePanel, waitUpdateTextObj)
    void Init();

private:
    void _ShowPanel(bool hasSale);

    Ref<LocalFont> remainSaleTimeTxt;
    Ref<Object> buySlot, newCostumePanel, waitUpdateTextObj;
};
