#pragma once

#include "engine/motion/TweenGroup.h"
#include "game/ui/motion/UIMotion.h"

#include <array>

/// Plays the tweens beside it that are called "Show", "Hide" and "Idle", and those called "Flip" below it too:
///     <panel> <UIShowTween/> <Tween id="Show" kind="Scale" from="0.8"/> … </panel>
class UIShowTween : public UIMotion {
public:
    FIELDS(UIShowTween)

    float Show(Callback<void()> onReturnComplete = {}) override;
    float Hide(Callback<void()> onReturnComplete = {}) override;
    float Flip(Callback<void()> onReturnComplete = {}) override;
    void Idle() override;
    bool IsShowPlaying() const override { return IsPlaying(E_UIMotionType::Show); }
    bool IsHidePlaying() const override { return IsPlaying(E_UIMotionType::Hide); }
    void Lock(bool bLock) override { _lock = bLock; }
    void SetNoneState() override { _uiMotionType = E_UIMotionType::None; }

    // For parts that play their tweens by hand. Those of a kind are found when they are first asked for.
    TweenGroup& GetMotionTween(E_UIMotionType type);
    TweenGroup& InitShowAnimations() { return GetMotionTween(E_UIMotionType::Show); }
    TweenGroup& InitHideAnimations() { return GetMotionTween(E_UIMotionType::Hide); }
    TweenGroup& InitIdleAnimations() { return GetMotionTween(E_UIMotionType::Idle); }
    /// From their start; answers how long they take.
    static float _DoPlayAnimations(TweenGroup& tweens);
    void StopCurrentMotion();

protected:
    virtual TweenGroup FindTweens(std::string_view id) const { return TweenGroup::ofObjectAlone(object(), id); }

private:
    float _Play(E_UIMotionType type, Callback<void()> onReturnComplete);
    void _ReturnCompleteMotion();
    bool IsPlaying(E_UIMotionType type) const;

    std::array<std::optional<TweenGroup>, 5> _animations; ///< by type
    E_UIMotionType _uiMotionType = E_UIMotionType::None;
    bool _lock = false;
    Callback<void()> _onReturnComplete;
    Motion _seq; ///< tells when the motion is over
};
