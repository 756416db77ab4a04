#pragma once

#include "game/travelers/icons/SpecialTravelerUI_Slot.h"

/// Leads to crafting, and marks that something is being made or has been.
class SpecialTravelerUI_CraftSlot : public SpecialTravelerUI_Slot {
public:
    FIELDS(SpecialTravelerUI_CraftSlot, craftingMarkObj, craftEndMarkObj)
    OPERATIONS(SpecialTravelerUI_CraftSlot, OnClickCraft)

    void Execute(float fElapsed) override;
    void OnClickCraft();

private:
    bool _NeedsServer() const override;
    void _UpdateMarks();

    Ref<Object> craftingMarkObj, craftEndMarkObj;
    float _passedTime = 0;
};
