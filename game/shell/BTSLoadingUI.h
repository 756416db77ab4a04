#pragma once

#include "engine/motion/timeline/Director.h"
#include "engine/ui/CameraView.h"
#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// Covers the screen from the start of the boot until the world of the player is there.
class BTSLoadingUI : public UIBase {
public:
    FIELDS(BTSLoadingUI, journey, journeyView, loadingSlider, loadingTextObj, versionTextObj, userGuidText)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float) override;
    void OnCloseStart(bool bForceHide) override;
    void OnCloseEnd() override;

    /// How much of the boot is done, up to 1.
    virtual void UpdateLoading(float percent);
    /// Tells that the game is too old, instead of a tip.
    void UpdateVersionText();

private:
    void onDestroy() override;
    void ShowTip();

    Asset<Template> journey;
    Ref<Object> _journey;     ///< stands in the world, where only its own camera sees it
    Ref<Director> inDirector; ///< what goes on there
    Ref<CameraView> journeyView;
    Ref<Slider> loadingSlider;
    Ref<LocalFont> loadingTextObj;
    Ref<Object> versionTextObj;
    Ref<Text> userGuidText;
};
