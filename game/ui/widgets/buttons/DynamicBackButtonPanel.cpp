#include "game/ui/widgets/buttons/DynamicBackButtonPanel.h"

COMPONENT(DynamicBackButtonPanel)

static constexpr float slideSeconds = 0.5f;

void DynamicBackButtonPanel::Init(Callback<void()> buttonCall) {
    SetButtonListener(std::move(buttonCall));
    _HideAtOnce();
}

void DynamicBackButtonPanel::DoShowBackButton() {
    backButtonImg->setSprite(backButtonImgSprite.at(_useArrowImg ? 1 : 0));
    float height = backButton->transform().size().y;
    backButton->transform().setAnchoredPosition({offSetX, -height});
    _SlideIn(backButtonPanelCanvasGroup, move(backButton, {offSetX, height / 2 + offSetY}, slideSeconds), true);
}

void DynamicBackButtonPanel::DoHideBackButton() {
    float height = backButton->transform().size().y;
    _SlideOut(backButtonPanelCanvasGroup, move(backButton, {offSetX, -height - offSetY}, slideSeconds));
}
