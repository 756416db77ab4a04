/*
 * Points a bobbing paw at a control or a thing of the world and keeps it there while that moves.
 * Show sets the state and starts a wait, after which Execute picks the alpha from whether the
 * target is active, eases the place and moves the paw. One motion, _fade, serves the wait, the
 * fading and the going, so whoever starts a new one kills the old first. Between Close and the
 * next Show, Execute does nothing.
 */
#include "game/tutorial/screens/TutorialGuideHand.h"

#include "engine/app/Element.h"
#include "engine/device/Window.h"
#include "engine/motion/Sequence.h"
#include "engine/ui/ScreenEvents.h"
#include "game/camera/CameraManager.h"
#include "game/tutorial/screens/Places.h"
#include "game/ui/GlobalFactor.h"
#include "game/ui/effects/WorldPositionFollow.h"

COMPONENT(TutorialGuideHand)

void TutorialGuideHand::Show(bool is3D, Ref<Object> target, Vec3 offset, Vec2 inverse, float waitTime) {
    _fade.kill(); // or the end of its last going would hide it
    object().show();
    _target = target;
    _isLive = true;
    isHeldBack = false;
    is3DUI = is3D;
    _offSet = offset;
    // A 1 in `inverse` flips that axis and anything else leaves it: {1, 0} gives {-1, 1}. _Goal
    // reads this for a control, so it has to be set before _nextPos.
    _originScale = {inverse.x == 1 ? -1.f : 1.f, inverse.y == 1 ? -1.f : 1.f};
    _nextPos = _Goal();
    _handMovePassedTime = 0;
    _Place();
    _UpdateHand(0);
    get<CanvasGroup>()->setAlpha(0);
    // While this wait plays Execute leaves the alpha at 0; once it is over, _ChangeAlpha begins
    // the fade in.
    _fade = sequence().wait(waitTime);
}

void TutorialGuideHand::Close(Callback<void()> endAction) {
    // The first Close after a Show does the work. A further one returns here, and its endAction is
    // not called.
    if (!std::exchange(_isLive, false)) return;
    _target = nullptr;
    _fade.kill();
    _fade = sequence().append(fade(get<CanvasGroup>(), 0, fadeTime)).call(this, [this, endAction] {
        object().hide();
        endAction();
    });
}

void TutorialGuideHand::_ChangeAlpha(float endAlpha) {
    // Execute asks again whenever no fade is playing, so a hand that already has the wanted alpha
    // must not start a new one.
    if (get<CanvasGroup>()->alpha() == endAlpha) return;
    _fade.kill();
    _fade = sequence().append(fade(get<CanvasGroup>(), endAlpha, fadeTime));
}

void TutorialGuideHand::Execute(float fElapsed) {
    constexpr float eagerness = 15;
    if (!_isLive) return;
    if (!_fade.playing()) _ChangeAlpha(_target && _target->active() && !isHeldBack ? 1 : 0);
    if (!_target) return;
    _nextPos = lerp(_nextPos, _Goal(), clamp01(fElapsed * eagerness));
    _Place();
    _UpdateHand(fElapsed);
}

/// Icons gather over guests and what they hold up. Hearts go with a tap, and from below any other the guest walks on.
static bool isBelowIcon(Vec2 place) {
    auto above = screenEvents().hit(place);
    return above && above->findAbove<WorldPositionFollow>();
}

bool TutorialGuideHand::IsFollowable() const {
    if (!_isLive || !_target || !_target->active()) return false;
    if (!is3DUI) return !withinReach({_target}).empty() || isBelowIcon(middleOf(*_target));
    const Vec2 place = seenAt(_target->transform().position());
    return Area{{}, window().size()}.contains(place) && (!screenEvents().hit(place) || isBelowIcon(place));
}

/// Beside the middle of a control, where the text stands, yet upon it: some tap the paw itself.
Vec2 TutorialGuideHand::_Goal() const {
    if (is3DUI) return seenAt(_target->transform().position() + _offSet);
    const Area control = _target->transform().screenArea();
    // The smaller share keeps the paw near the middle of wide controls: 400 by 100 pixels gives
    // min(120, 90) = 90, and 100 by 100 gives min(30, 90) = 30.
    const float aside = std::min(control.size.x * 0.3f, control.size.y * 0.9f);
    return control.center() + Vec2{aside * _originScale.x, 0};
}

void TutorialGuideHand::_Place() {
    transform().setLocalScale(is3DUI ? _ZoomScale() : 1);
    placeAt(object(), _nextPos, is3DUI ? Vec2{} : _offSet.xy());
}

float TutorialGuideHand::_ZoomScale() const {
    const GlobalFactor& factors = GlobalFactor::Instance();
    const Camera& camera = *CameraManager::Instance()->mainCamera();
    float distance = camera.fieldOfView - camera.transform().position().z;
    if (_scaleOffset == 0 || (_scaleOffset < 0 && distance > factors.DefalutCameraScaleOffset)) return 1;
    // With the defaults, a distance of 115 gives 1 - 0.015 * 20 = 0.7, and one of 135 would give
    // 0.4, which the lower bound lifts to 0.5.
    return std::clamp(1 - _scaleOffset * std::fabs(factors.DefalutCameraScaleOffset - distance),
                      factors.FollowUIScaleMinValue, factors.FollowUIScaleMaxValue);
}

/// When its target is beside the screen it stays at that edge, looks that way, and grows smaller with the distance.
void TutorialGuideHand::_UpdateHand(float fElapsed) {
    const float width = window().size().x;
    const Vec2 here = transform().position().xy();
    const float x = std::clamp(here.x, 0.f, width);
    Vec2 mirror = _originScale;
    if (x != here.x) mirror.x = here.x > width ? -1 : 1;
    // A quarter of the width beyond the edge gives 0.75; from half a width on it stays at 0.5.
    const float size = std::max(1 - std::fabs(here.x - x) / width, 0.5f);
    handRectTr->transform().setLocalScale({mirror.x * size, mirror.y * size, 1});

    // The time runs round over two move times and is folded into a rise and a fall: with 0.8 s, a
    // time of 0.4 gives 0.5, 0.8 gives 1, and 1.2 gives 0.5 again.
    _handMovePassedTime = std::fmod(_handMovePassedTime + fElapsed, 2 * handMoveTime);
    const float rate = eased(handMoveEase, 1 - std::fabs(_handMovePassedTime / handMoveTime - 1));
    // The way of the bobbing is mirrored with the paw, so that it still moves along the line in
    // which it points.
    placeAt(*handRectTr, {x, here.y}, handMoveVec * mirror * rate);
}
