#pragma once

#include "game/Engine.h"

class LocalFont;

/// What everybody gets for looking in, once a day.
class ShopItem_OneDayPackage : public Component {
public:
    FIELDS(ShopItem_OneDayPackage, rewardSlot, takeBtn, remainTimeText)
    OPERATIONS(ShopItem_OneDayPackage, OnClickBuyItem)

    void InfoInit();
    void OnClickBuyItem();

private:
    void _Take();

    Ref<Object> rewardSlot, takeBtn;
    Ref<LocalFont> remainTimeText;
};
