#pragma once

#include "game/rewards/screens/BaseUpgradeButton.h"

/// Buys once with each tap: `upgrade-button` of the kit.
class UpgradeButton_Click : public BaseUpgradeButton, public ClickHandler {
public:
    FIELDS(UpgradeButton_Click)

    void onPointerDown(const Pointer&) override { _ShowPressed(true); }
    void onPointerUp(const Pointer&) override { _ShowPressed(false); }
    void onPointerClick(const Pointer&) override;

protected:
    /// What is hidden under a finger never hears of its end.
    void onEnable() override { _ShowPressed(false); }
};
