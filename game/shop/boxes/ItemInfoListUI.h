#pragma once

#include "game/shop/boxes/GachaDropProbabilityUI.h"
#include "game/ui/UIParam.h"

/// What something may hold, without the odds.
class ItemInfoListUI : public GachaDropProbabilityUI {
public:
    FIELDS(ItemInfoListUI)
    void OnOpenStart(const UI::UIParam& param) override;
};
