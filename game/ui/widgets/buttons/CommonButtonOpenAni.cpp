/*
 * Plays the presentation of a new button if its key isn't noted in the settings yet. The icon, the
 * glow and the caption run side by side, and the end of the caption hides the whole object through
 * _End.
 */
#include "game/ui/widgets/buttons/CommonButtonOpenAni.h"

#include "engine/motion/Sequence.h"
#include "engine/store/Store.h"
#include "engine/ui/CanvasGroup.h"

COMPONENT(CommonButtonOpenAni)

void CommonButtonOpenAni::onCreate() {
    // DoOpenAni sets _doAni before it shows the object, so a creation caused by that doesn't hide
    // it again.
    if (!_doAni) _End();
}

std::string CommonButtonOpenAni::_SeenKey() const {
    return enumName(localCheckUItype) + "_" + targetImageRectTr->name();
}

// The icon is tested first, because _SeenKey needs its name.
bool CommonButtonOpenAni::IsCanOpenAni() const { return targetImageRectTr && settings().integer(_SeenKey()) != 1; }

void CommonButtonOpenAni::DoOpenAni() {
    get<CanvasGroup>()->setAlpha(0);
    if (_doAni || !IsCanOpenAni()) return;
    // Noted at the start, so a presentation that is cut short isn't repeated.
    settings().set(_SeenKey(), 1);
    _doAni = true;
    object().show();
    fade(get<CanvasGroup>(), 1, startFadeInTime);
    _PopIcon();
    Vec3 once = backAniImg->transform().localAngles() + Vec3{0, 0, 360};
    spin(backAniImg, once, oneRotationTime).ease(backAniEase).loop(rotationCount);
    _SlideCaption();
}

void CommonButtonOpenAni::_PopIcon() {
    // Has to be read before the scale is set to 0, as it is what the icon grows back to.
    Vec3 size = targetImageRectTr->transform().localScale();
    targetImageRectTr->transform().setLocalScale(0);
    scale(targetImageRectTr, size, targetShowTime).ease(targetShowEase).then(this, [this, size] {
        scale(targetImageRectTr, size * targetIdleScaleRate, targetOneIdleTime)
            .ease(targetIdleEase)
            .loop(targetIdleCount, Loop::BackAndForth);
    });
}

void CommonButtonOpenAni::_SlideCaption() {
    // A text 200 wide gives a caption of 300 with the default offSetX.
    float width = backText->font()->wantedSize().x + offSetX, height = backTextBg->transform().sizeDelta().y;
    backTextBg->transform().setWidth(0);
    // With the defaults it opens for 1.5 s, waits 4.5 s and closes in 0.5 s, the 6.5 s that
    // CaptionSeconds gives.
    sequence()
        .append(resize(backTextBg, {width, height}, textShowTime).ease(backTextShowEase))
        .wait(textHideDelayTime)
        .append(resize(backTextBg, {0, height}, backTextHideTime).ease(backTextHideEase))
        .join(fade(get<CanvasGroup>(), 0, backTextHideTime))
        .then(this, &CommonButtonOpenAni::_End);
}

void CommonButtonOpenAni::_End() {
    _doAni = false;
    get<CanvasGroup>()->setAlpha(0);
    object().hide();
}
