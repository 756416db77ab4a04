#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"

/// One button that comes up from below the screen, most often to leave it: `back-button` of the kit. It takes no
/// touches while it moves.
class DynamicBackButtonPanel : public Component {
public:
    FIELDS(DynamicBackButtonPanel, backButtonImgSprite, backButtonImg, backButton, backButtonPanelCanvasGroup, offSetX,
           offSetY)

    /// It is hidden until it is shown. Without this it comes by itself, whenever its screen does.
    void Init(Callback<void()> buttonCall);
    void SetButtonListener(Callback<void()> buttonCall) { backButton->click.set(std::move(buttonCall)); }
    /// Counts from when it is next shown.
    void SetArrow(bool useArrowImage) { _useArrowImg = useArrowImage; }
    void DoShowBackButton();
    void DoHideBackButton();

private:
    void onEnable() override { _SlideIn(); }
    void _SlideIn();

    std::vector<Asset<Sprite>> backButtonImgSprite; ///< its usual picture, and the arrow
    OptionalRef<Image> backButtonImg;
    Ref<Button> backButton;
    Ref<CanvasGroup> backButtonPanelCanvasGroup;
    float offSetX = 0, offSetY = 0; ///< from its anchor to the middle of its lower edge
    bool _useArrowImg = false;
    Motion _backButtonSeq;
};
