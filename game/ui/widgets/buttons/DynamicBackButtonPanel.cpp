/*
 * Slides and fades the button in from below, and out again before the panel is hidden. Both ways
 * share one sequence, and each kills the last before it sets its own start. Touches come back when
 * a slide has ended.
 */
#include "game/ui/widgets/buttons/DynamicBackButtonPanel.h"

#include "engine/motion/Sequence.h"

COMPONENT(DynamicBackButtonPanel)

static constexpr float slideSeconds = 0.5f;

void DynamicBackButtonPanel::Init(Callback<void()> buttonCall) {
    SetButtonListener(std::move(buttonCall));
    _backButtonSeq.kill();
    object().hide();
}

// For a hidden panel show() is enough, since onEnable starts the slide.
void DynamicBackButtonPanel::DoShowBackButton() { object().active() ? _SlideIn() : object().show(); }

void DynamicBackButtonPanel::_SlideIn() {
    const Ref<CanvasGroup>& group = backButtonPanelCanvasGroup;
    const float height = backButton->transform().size().y;
    _backButtonSeq.kill();
    if (backButtonImg) backButtonImg->setSprite(backButtonImgSprite.at(_useArrowImg ? 1 : 0));
    // With a height of 100 and an offSetY of 20 it moves from -100 to 70, and hiding takes it to
    // -120.
    backButton->transform().setAnchoredPosition({offSetX, -height});
    group->setTouchable(false);
    group->setAlpha(0);
    _backButtonSeq = sequence()
                         .append(move(backButton, {offSetX, height / 2 + offSetY}, slideSeconds))
                         .join(fade(group, 1, slideSeconds))
                         .then(this, [this] { backButtonPanelCanvasGroup->setTouchable(true); });
}

void DynamicBackButtonPanel::DoHideBackButton() {
    // Without this a hidden panel would run the way out for nothing.
    if (!object().shown()) return;
    const Ref<CanvasGroup>& group = backButtonPanelCanvasGroup;
    const float height = backButton->transform().size().y;
    _backButtonSeq.kill();
    group->setTouchable(false);
    group->setAlpha(1);
    _backButtonSeq = sequence()
                         .append(move(backButton, {offSetX, -height - offSetY}, slideSeconds))
                         .join(fade(group, 0, slideSeconds))
                         .then(this, [this] {
                             // Hidden only now, so that the slide can be seen to its end.
                             object().hide();
                             backButtonPanelCanvasGroup->setTouchable(true);
                         });
}
