#pragma once

#include "game/ui/UIBase.h"

/// Offers a present, once, for a look at the makers' next game.
class CrossPromotionPopupUI : public UIBase {
public:
    FIELDS(CrossPromotionPopupUI)
    OPERATIONS(CrossPromotionPopupUI, OnClickCrossPromotionBar)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseEnd() override;
    void OnClickCrossPromotionBar();
};
