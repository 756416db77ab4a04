#pragma once

#include "game/ui/UIBase.h"

class MoneyAcquireIconEffectUI;

/// The bar with all that the player owns.
class TopUI : public UIBase {
public:
    FIELDS(TopUI, moneyAcquireIconEffectUi)

    void Init() override;
    bool IsShowMoneyGroup() const { return IsActivated(); } // unbuilt
    /// Closes the panel of all moneys, if it is open.
    bool BackKey() override { return false; } // unbuilt

private:
    Ref<MoneyAcquireIconEffectUI> moneyAcquireIconEffectUi;
};
