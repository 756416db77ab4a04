/*
 * Runs one motion at a time: _Play stops the present one, starts the tweens of the new type and
 * lets _seq report the end after their length. _ReturnCompleteMotion then calls back and, after a
 * Show, goes on to Idle. _uiMotionType remembers the last motion even when it has ended, which is
 * what turns a repeated Show or Hide away.
 */
#include "game/ui/motion/UIShowTween.h"

#include "engine/motion/Sequence.h"

COMPONENT(UIShowTween)

TweenGroup& UIShowTween::GetMotionTween(E_UIMotionType type) {
    // The type is the index, so another E_UIMotionType needs a larger array. A group is kept even
    // if it is empty, and is sought only once.
    auto& found = _animations[size_t(type)];
    if (found) return *found;
    switch (type) {
    case E_UIMotionType::Show: return found.emplace(FindTweens("Show"));
    case E_UIMotionType::Idle: return found.emplace(FindTweens("Idle"));
    case E_UIMotionType::Hide: return found.emplace(FindTweens("Hide"));
    case E_UIMotionType::Flip: return found.emplace(object(), "Flip");
    default: return found.emplace();
    }
}

float UIShowTween::_DoPlayAnimations(TweenGroup& tweens) {
    tweens.restart();
    return tweens.length();
}

bool UIShowTween::IsPlaying(E_UIMotionType type) const {
    auto& tweens = _animations[size_t(type)];
    return tweens && tweens->playing();
}

float UIShowTween::Show(Callback<void()> onReturnComplete) {
    if (_lock) return onReturnComplete(), 0.f;
    // Without "Idle" tweens the type stays Show, so a second Show plays only after another motion
    // or SetNoneState.
    return _uiMotionType == E_UIMotionType::Show ? 0 : _Play(E_UIMotionType::Show, std::move(onReturnComplete));
}

float UIShowTween::Hide(Callback<void()> onReturnComplete) {
    if (_lock) return onReturnComplete(), 0.f;
    return _uiMotionType == E_UIMotionType::Hide ? 0 : _Play(E_UIMotionType::Hide, std::move(onReturnComplete));
}

float UIShowTween::Flip(Callback<void()> onReturnComplete) {
    return _uiMotionType == E_UIMotionType::Hide ? 0 : _Play(E_UIMotionType::Flip, std::move(onReturnComplete));
}

void UIShowTween::Idle() {
    TweenGroup& tweens = InitIdleAnimations();
    if (tweens.all().empty()) return;
    _uiMotionType = E_UIMotionType::Idle;
    tweens.restart();
}

float UIShowTween::_Play(E_UIMotionType type, Callback<void()> onReturnComplete) {
    _seq.kill();
    StopCurrentMotion();
    // This replaces the callback of an interrupted motion, which is then never called.
    _onReturnComplete = std::move(onReturnComplete);
    TweenGroup& tweens = GetMotionTween(type);
    if (tweens.all().empty()) {
        _ReturnCompleteMotion();
        return 0;
    }
    _uiMotionType = type;
    float seconds = _DoPlayAnimations(tweens);
    _seq = sequence().wait(seconds).call(this, &UIShowTween::_ReturnCompleteMotion);
    return seconds;
}

void UIShowTween::_ReturnCompleteMotion() {
    // The member is emptied before the call, so the callback may start a motion with a callback of
    // its own. If it calls Hide, the type is no longer Show and Idle does not start.
    std::exchange(_onReturnComplete, {})();
    if (_uiMotionType == E_UIMotionType::Show) Idle();
}

void UIShowTween::StopCurrentMotion() {
    // The None type has an empty group, so this also works when nothing plays. _seq is left
    // running: called by hand, this does not keep the callback from coming.
    GetMotionTween(_uiMotionType).pause();
    _uiMotionType = E_UIMotionType::None;
}
