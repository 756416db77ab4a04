#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/rewards/screens/MoneyDisplay.h"

/// The counter of gold, which also tells how much comes in each second.
class GoldDisplay : public MoneyDisplay {
public:
    FIELDS(GoldDisplay, _goldPerSecond)

private:
    void onCreate() override;
    void _ShowGoldPerSecond();

    Ref<LocalFont> _goldPerSecond;
};
