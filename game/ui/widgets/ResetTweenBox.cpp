/*
 * Plays one sequence that shrinks and fades out, then grows and fades in, with an action of the
 * caller before each half. onCreate takes unset targets from its own object. _Reset restores full
 * scale and opacity, so that a run which cuts another short still begins from the same look.
 */
#include "game/ui/widgets/ResetTweenBox.h"

#include "engine/motion/Sequence.h"

COMPONENT(ResetTweenBox)

void ResetTweenBox::onCreate() {
    if (!rectTr) rectTr = &object();
    if (!canvasGroup) canvasGroup = get<CanvasGroup>();
}

void ResetTweenBox::_Reset() {
    rectTr->transform().setLocalScale(1);
    canvasGroup->setAlpha(1);
}

void ResetTweenBox::ResetTweenStart(Callback<void()> outAction, Callback<void()> inAction) {
    _sequence.kill();
    _sequence = sequence()
                    .call(std::move(outAction))
                    .call(this, &ResetTweenBox::_Reset)
                    .append(scale(rectTr, outScaleValue, outScaleDuration))
                    .join(fade(canvasGroup, outAlphaValue, outAlphaDuration))
                    .call(std::move(inAction))
                    .append(scale(rectTr, inScaleValue, inScaleDuration).ease(Ease::OutBack))
                    .join(fade(canvasGroup, inAlphaValue, inAlphaDuration));
}
