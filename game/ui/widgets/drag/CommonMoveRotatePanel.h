#pragma once

#include "engine/motion/Motion.h"
#include "game/framework/loop/GameRoutine.h"
#include "game/ui/widgets/drag/CommonDragRatePanel.h"

/// A wheel that turns by whole steps. The things that it carries stay upright and trail after their points on it;
/// those with a CanvasGroup are not seen in its upper part.
class CommonMoveRotatePanel : public GameRoutine<> {
public:
    FIELDS(CommonMoveRotatePanel, dragRatePanel, thisRectTr, connectObj, basicPoint, rotateSpeed, radius, pointCount)
    OPERATIONS(CommonMoveRotatePanel, ForceMoveByButton)

    void Init();
    void Execute(float elapsed) override;
    void ForceMoveByButton(bool isRight) { _SnapTo(isRight ? 1 : -1, 0.8f); }

    // What a drag does
    void StartMove();
    void DoMove(float rate); ///< 1 is a step
    void EndMove() { _SnapTo(0, 1 - std::abs(_currentRate)); }

private:
    Object& _Wheel() const { return thisRectTr ? *thisRectTr : object(); }
    float _OneStepAngle() const { return 360.f / float(pointCount); }
    float _Angle() const { return repeat(_Wheel().transform().localAngles().z, 360); }
    /// Turns to the point that comes so many after the nearest.
    void _SnapTo(int addIdx, float seconds);
    /// Takes all things that share of the way to their points.
    void _Carry(float share);

    OptionalRef<CommonDragRatePanel> dragRatePanel;
    OptionalRef<Object> thisRectTr;      ///< what turns; else its own object
    std::vector<Ref<Object>> connectObj; ///< a thing for each point; they lie around the same middle, outside the wheel
    Ref<Object> basicPoint;              ///< the points are copies of it
    float rotateSpeed = 15, radius = 400;
    int pointCount = 8;

    std::vector<Ref<Object>> _pointObj;
    float _startAngle = 0, _currentRate = 0;
    bool _startRotate = false;
    Motion _turning;
};
