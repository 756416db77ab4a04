/*
 * Declares a loading screen whose owner drives the bar through UpdateLoading.
 */
#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// The crossing to a friend's island, or home.
class SocialLoadingUI : public UIBase {
public:
    FIELDS(SocialLoadingUI, loadingSlider, loadingText)

    void OnOpenStart(const UI::UIParam& param) override;
    bool MustBeAnswered() const override { return true; }
    // The target is in the slider's own units, as it is passed on unscaled.
    void UpdateLoading(float percent, float aniTime);

private:
    Ref<Slider> loadingSlider;
    Ref<LocalFont> loadingText;
    // Kept so that the next update or opening can stop it.
    Motion _progress;
};
