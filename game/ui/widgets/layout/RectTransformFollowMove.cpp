/*
 * Adds a share of the target's movement in each late frame to the moving element, within limits
 * counted from its starting place.
 */
#include "game/ui/widgets/layout/RectTransformFollowMove.h"

COMPONENT(RectTransformFollowMove)

void RectTransformFollowMove::onStart() {
    if (!moveRectTr || !targetRectTr) return;
    _startPos = moveRectTr->transform().anchoredPosition();
    _prevTargetPos = targetRectTr->transform().anchoredPosition();
}

void RectTransformFollowMove::onLateFrame() {
    if (!moveRectTr || !targetRectTr) return;
    Vec2 target = targetRectTr->transform().anchoredPosition();
    float share = moveRate * clamp01(clocks().gameDelta() * moveSpeed);
    // Only the movement since the last frame counts, so a target at rest adds nothing.
    Vec2 step = (target - std::exchange(_prevTargetPos, target)) * share;
    Vec2 away = moveRectTr->transform().anchoredPosition() - _startPos + Vec2{xMove ? step.x : 0, yMove ? step.y : 0};
    // The whole way is limited, not the step: with a maximum of 50, 48 and a step of 5 end at 50.
    // Limits left at zero hold it at its start.
    away = {clamp(away.x, minPos.x, maxPos.x), clamp(away.y, minPos.y, maxPos.y)};
    moveRectTr->transform().setAnchoredPosition(_startPos + away);
}
