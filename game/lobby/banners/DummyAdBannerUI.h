#pragma once

#include "game/ui/UIBase.h"

/// Pictures of the game along the upper edge, for as long as no ad is there.
class DummyAdBannerUI : public UIBase {
public:
    FIELDS(DummyAdBannerUI, slotTrans, mvBannerTime, mvBannerSpeed)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;

    void ShowBanner() { slotTrans->show(); }
    void HideBanner() { slotTrans->hide(); }

private:
    Routine MoveBannerCo();
    /// Lines the pictures up, each as wide as the display, with that share of the first one out to the left.
    void _Place(float moved);

    Ref<Object> slotTrans;
    float mvBannerTime = 3;    ///< seconds that a picture rests
    float mvBannerSpeed = 150; ///< units a second
};
