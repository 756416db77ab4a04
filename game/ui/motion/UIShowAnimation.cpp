/*
 * Show plays a clip and leads over to "Idle"; Hide plays one backwards and hides the object at its
 * end. Both keep what is to follow in the one _seq and kill the former first, so that an old Hide
 * cannot hide what has been shown again.
 */
#include "game/ui/motion/UIShowAnimation.h"

#include "engine/motion/Sequence.h"

#include <algorithm>

COMPONENT(UIShowAnimation)

Asset<Clip> UIShowAnimation::GetAnimClip(std::string_view name) const {
    auto found = std::ranges::find(_animCoords, name, &UIAnimationCoord::animName);
    return found == _animCoords.end() ? Asset<Clip>() : found->animClip;
}

float UIShowAnimation::GetLength(std::string_view name) const {
    Asset<Clip> clip = GetAnimClip(name);
    return clip ? clip->seconds : 0;
}

float UIShowAnimation::Show(Callback<void()>) {
    if (_lock) return 0;
    _seq.kill();
    object().show();
    _uiMotionType = running() ? E_UIMotionType::Show : E_UIMotionType::None;
    if (!running()) return 0;
    // Execute compares with this, so "Show" starts again only if the player becomes active later.
    _animActive = _animation->object().active();
    ResumeAnim();
    return GetLength("Show");
}

void UIShowAnimation::ResumeAnim() {
    _seq.kill();
    if (Asset<Clip> clip = GetAnimClip("Show")) _animation->play(clip);
    // Without "Idle" the type stays Show, and the clip plays again each time the player reappears.
    if (!GetAnimClip("Idle")) return;
    _seq = sequence().wait(GetLength("Show")).call(this, [this] {
        Idle();
        _uiMotionType = E_UIMotionType::Idle;
    });
}

void UIShowAnimation::Idle() {
    if (Asset<Clip> clip = GetAnimClip("Idle")) _animation->play(clip);
}

float UIShowAnimation::Hide(Callback<void()>) {
    constexpr float speed = 2;
    if (_lock) return 0;
    _seq.kill();
    Asset<Clip> clip = GetAnimClip(_reversTween ? "Show" : "Hide");
    // Where nothing can be played, the object stays shown.
    if (!running() || !clip) return 0;
    _uiMotionType = E_UIMotionType::Hide;
    _animation->play(clip, -speed);
    // A clip of 1 second is over after 0.5.
    _seq = sequence().wait(clip->seconds / speed).call(this, [this] {
        object().hide();
        SetNoneState();
    });
    return clip->seconds / speed;
}

void UIShowAnimation::Execute(float) {
    if (_uiMotionType != E_UIMotionType::Show) return;
    bool wasActive = std::exchange(_animActive, _animation->object().active());
    if (_animActive && !wasActive) ResumeAnim();
}
