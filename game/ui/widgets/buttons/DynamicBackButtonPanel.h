#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/ui/widgets/buttons/SlidingPanel.h"

/// One button that comes up from below the screen, most often to leave it: `back-button` of the kit.
class DynamicBackButtonPanel : public SlidingPanel {
public:
    FIELDS(DynamicBackButtonPanel, backButtonImgSprite, backButtonImg, backButton, backButtonPanelCanvasGroup, offSetX,
           offSetY)

    /// It is hidden until it is shown.
    void Init(Callback<void()> buttonCall);
    void SetButtonListener(Callback<void()> buttonCall) { backButton->click.set(std::move(buttonCall)); }
    /// Counts from when it is next shown.
    void SetArrow(bool useArrowImage) { _useArrowImg = useArrowImage; }
    void DoShowBackButton();
    void DoHideBackButton();

private:
    std::vector<Asset<Sprite>> backButtonImgSprite; ///< its usual picture, and the arrow
    Ref<Image> backButtonImg;
    Ref<Button> backButton;
    Ref<CanvasGroup> backButtonPanelCanvasGroup;
    float offSetX = 0, offSetY = 0; ///< from its anchor to the middle of its lower edge
    bool _useArrowImg = false;
};
