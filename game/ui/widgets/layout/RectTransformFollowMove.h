#pragma once

#include "game/Engine.h"

/// Trails after another element of the screen: as far as it moves times the rate, and slower.
class RectTransformFollowMove : public Component {
public:
    FIELDS(RectTransformFollowMove, moveRectTr, targetRectTr, xMove, yMove, moveRate, moveSpeed, minPos, maxPos)

protected:
    void onStart() override;
    void onLateFrame() override;

private:
    OptionalRef<Object> moveRectTr, targetRectTr;
    bool xMove = false, yMove = false;
    float moveRate = 1, moveSpeed = 1;
    Vec2 minPos, maxPos; ///< how far it may go from where it started
    Vec2 _startPos, _prevTargetPos;
};
