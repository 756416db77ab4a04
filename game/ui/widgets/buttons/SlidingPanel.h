#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "game/Engine.h"

/// Buttons that slide and fade in at the edge of a screen, and out again. They take no touches while they move.
class SlidingPanel : public Component {
public:
    FIELDS(SlidingPanel)

protected:
    /// `slide` is the way that they go meanwhile.
    void _SlideIn(Ref<CanvasGroup> group, Motion slide, bool bFade);
    void _SlideOut(Ref<CanvasGroup> group, Motion slide);
    void _HideAtOnce();

private:
    Motion _backButtonSeq;
};
