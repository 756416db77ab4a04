#include "game/ui/motion/UIShowTween.h"

#include "engine/motion/Sequence.h"

COMPONENT(UIShowTween)

static constexpr std::string_view ids[] = {"", "Show", "Idle", "Hide", "Flip"};

TweenGroup& UIShowTween::GetMotionTween(E_UIMotionType type) {
    auto& found = _animations[size_t(type)];
    if (!found) found = type == E_UIMotionType::Flip ? TweenGroup(object(), "Flip") : FindTweens(ids[size_t(type)]);
    return *found;
}

bool UIShowTween::IsPlaying(E_UIMotionType type) const {
    auto& tweens = _animations[size_t(type)];
    return tweens && tweens->playing();
}

float UIShowTween::Show(Callback<void()> onReturnComplete) {
    if (_lock) return onReturnComplete(), 0.f;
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
    TweenGroup& tweens = GetMotionTween(E_UIMotionType::Idle);
    if (tweens.all().empty()) return;
    _uiMotionType = E_UIMotionType::Idle;
    tweens.restart();
}

float UIShowTween::_Play(E_UIMotionType type, Callback<void()> onReturnComplete) {
    _seq.kill();
    StopCurrentMotion();
    _onReturnComplete = std::move(onReturnComplete);
    TweenGroup& tweens = GetMotionTween(type);
    if (tweens.all().empty()) {
        _ReturnCompleteMotion();
        return 0;
    }
    _uiMotionType = type;
    tweens.restart();
    _seq = sequence().wait(tweens.length()).call(this, &UIShowTween::_ReturnCompleteMotion);
    return tweens.length();
}

void UIShowTween::_ReturnCompleteMotion() {
    std::exchange(_onReturnComplete, {})();
    if (_uiMotionType == E_UIMotionType::Show) Idle();
}

void UIShowTween::StopCurrentMotion() {
    if (_uiMotionType != E_UIMotionType::None) GetMotionTween(_uiMotionType).pause();
    _uiMotionType = E_UIMotionType::None;
}
