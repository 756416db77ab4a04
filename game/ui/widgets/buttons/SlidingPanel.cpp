/*
 * Runs a slide made by the derived class, with a fade beside it, and holds back touches until it
 * ends. One motion is kept, so a new direction replaces the old.
 */
#include "game/ui/widgets/buttons/SlidingPanel.h"

#include "engine/motion/Sequence.h"

static constexpr float fadeSeconds = 0.5f;

void SlidingPanel::_SlideIn(Ref<CanvasGroup> group, Motion slide, bool bFade) {
    _backButtonSeq.kill();
    object().show();
    group->setTouchable(false);
    group->setAlpha(bFade ? 0 : 1);
    Sequence steps = sequence().append(slide);
    if (bFade) steps.join(fade(group, 1, fadeSeconds));
    _backButtonSeq = steps.then(this, [group] { group->setTouchable(true); });
}

void SlidingPanel::_SlideOut(Ref<CanvasGroup> group, Motion slide) {
    // The caller has already made the slide, so it is stopped here instead of being left to run.
    if (!object().shown()) return slide.kill();
    _backButtonSeq.kill();
    group->setTouchable(false);
    group->setAlpha(1);
    _backButtonSeq = sequence().append(slide).join(fade(group, 0, fadeSeconds)).then(this, [this, group] {
        object().hide();
        group->setTouchable(true);
    });
}

void SlidingPanel::_HideAtOnce() {
    _backButtonSeq.kill();
    object().hide();
}
