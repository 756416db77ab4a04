#pragma once

#include "engine/motion/Motion.h"
#include "game/framework/loop/GameRoutine.h"

/// Two curves, one after the other, along which a drag moves a thing. It comes to rest at either end or in the middle.
class CommonMovePath : public GameRoutine<> {
public:
    FIELDS(CommonMovePath, path1Pos, path2Pos)

    /// The thing begins in the middle.
    void Init(Ref<Object> connectObj);
    void StartMove(float speed);
    void DoMove(float rate); ///< 1 is the start of the way, -1 its end
    void EndMove();
    void Execute(float elapsed) override;

private:
    struct Curve {
        Vec2 start, control, end; ///< anchored positions
        FIELDS(Curve, start, control, end)
        Vec2 At(float t) const;
    };

    Curve path1Pos, path2Pos;
    Ref<Object> _connectObj;
    Vec2 _nextPos;
    float _moveSpeed = 10;
    float _currentRate = 0; ///< from 0 to 1 along both curves
    bool _startDrag = false;
    Motion _settling;
};
