#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "game/framework/loop/GameRoutine.h"

/// Points at a control or at a thing of the world, follows it, and is seen as long as that is.
class TutorialGuideHand : public GameRoutine<> {
public:
    FIELDS(TutorialGuideHand, handRectTr, fadeTime, handMoveVec, handMoveTime, handMoveEase, _scaleOffset)

    bool is3DUI = false;
    bool isHeldBack = false; ///< not seen yet, as the camera is on its way to the target

    /// Where `inverse` is 1 the hand is mirrored. It fades in after `waitTime`.
    void Show(bool is3D, Ref<Object> target, Vec3 offset, Vec2 inverse, float waitTime);
    /// Fades out, hides, and then calls back.
    void Close(Callback<void()> endAction = {});
    void Repoint(Object& target) { _target = &target; }
    void Execute(float fElapsed) override;

    bool IsLive() const { return _isLive; }
    /// What it points at can be touched now.
    bool IsFollowable() const;
    Ref<Object> Target() const { return _target; }

private:
    Vec2 _Goal() const;
    void _Place();
    void _ChangeAlpha(float endAlpha);
    float _ZoomScale() const;
    void _UpdateHand(float fElapsed);

    Ref<Object> handRectTr; ///< the part that is mirrored and bobs
    float fadeTime = 0.5f;
    Vec2 handMoveVec{-10, -10};
    float handMoveTime = 0.8f;
    Ease handMoveEase = Ease::InOutSine;
    float _scaleOffset = 0.015f; ///< how much the zoom changes its size, over the world

    Ref<Object> _target;
    Vec3 _offSet;
    Vec2 _originScale, _nextPos;
    float _handMovePassedTime = 0;
    bool _isLive = false;
    Motion _fade;
};
