#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Motion.h"
#include "engine/template/Template.h"
#include "game/framework/loop/GameRoutine.h"
#include "game/ui/motion/UIMotion.h"

/// A clip, and the name by which a UIShowAnimation knows it.
struct UIAnimationCoord {
    std::string animName;
    Asset<Clip> animClip;
    Asset<Template> soundPrefab; ///< belongs to the clip; the motion does not play it
    FIELDS(UIAnimationCoord, animName, animClip, soundPrefab)
};

/// Plays the clips called "Show" and "Idle" on a ClipPlayer. It goes by playing one backwards at double speed, and
/// then hides its object. It never calls back.
///     <UIShowAnimation _animation="sign"> <_animCoords animName="Show" animClip="swing-in"/> </UIShowAnimation>
class UIShowAnimation : public GameRoutine<UIMotion> {
public:
    FIELDS(UIShowAnimation, _animation, _animCoords, _reversTween)

    float Show(Callback<void()> = {}) override;
    float Hide(Callback<void()> = {}) override;
    void Idle() override;
    bool IsShowPlaying() const override { return false; }
    bool IsHidePlaying() const override { return false; }
    void Lock(bool bLock) override { _lock = bLock; }
    void SetNoneState() override { _uiMotionType = E_UIMotionType::None; }

    /// A player that is shown late still plays the whole of "Show".
    void Execute(float) override;
    void ResumeAnim();

    Asset<Clip> GetAnimClip(std::string_view name) const;
    float GetLength(std::string_view name) const; ///< 0 without such a clip

private:
    Ref<ClipPlayer> _animation;
    std::vector<UIAnimationCoord> _animCoords;
    bool _reversTween = true; ///< it goes with "Show"; else with "Hide"

    E_UIMotionType _uiMotionType = E_UIMotionType::None;
    bool _lock = false;
    bool _animActive = false; ///< the player was shown, the last time that this looked
    Motion _seq;              ///< what follows the clip
};
