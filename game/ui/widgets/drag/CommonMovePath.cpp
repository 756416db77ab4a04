/*
 * Moves one object along two joined curves while a drag lasts. Init must come first, then
 * StartMove; DoMove sets the goal, Execute brings the object towards it frame by frame, and
 * EndMove hands it over to a motion that settles it.
 */
#include "game/ui/widgets/drag/CommonMovePath.h"

#include "engine/motion/Spline.h"

COMPONENT(CommonMovePath)

Vec2 CommonMovePath::Curve::At(float t) const { return bezier(start, control, end, t).xy(); }

void CommonMovePath::Init(Ref<Object> connectObj) {
    _settling.kill();
    _connectObj = connectObj;
    _currentRate = 0;
    _startDrag = false;
    _nextPos = path1Pos.end;
    _connectObj->transform().setAnchoredPosition(_nextPos);
}

void CommonMovePath::StartMove(float speed) {
    // Without an object _startDrag stays false, and this is what keeps DoMove, Execute and EndMove
    // from touching it.
    if (!_connectObj) return;
    // A motion still settling from the last drag would pull against Execute.
    _settling.kill();
    _moveSpeed = speed;
    _startDrag = true;
}

void CommonMovePath::DoMove(float rate) {
    if (!_startDrag) return;
    _currentRate = 0.5f - rate * 0.5f;
    // Each curve covers half of the rate: a drag of 0.5 gives 0.25, the middle of the first curve,
    // and one of -0.5 gives 0.75, the middle of the second.
    _nextPos = _currentRate <= 0.5f ? path1Pos.At(2 * _currentRate) : path2Pos.At(2 * _currentRate - 1);
}

/// The higher its speed, the more of the way it leaves for later.
void CommonMovePath::Execute(float elapsed) {
    if (!_startDrag) return;
    Transform& thing = _connectObj->transform();
    thing.setAnchoredPosition(lerp(_nextPos, thing.anchoredPosition(), clamp01(_moveSpeed * elapsed)));
}

void CommonMovePath::EndMove() {
    if (!std::exchange(_startDrag, false)) return;
    // The quarter marks decide: a last drag rate of 0.6 gives 0.2 and goes to the start, one of
    // 0.4 gives 0.3 and goes back to the middle.
    Vec2 stop = _currentRate <= 0.25f ? path1Pos.start : _currentRate >= 0.75f ? path2Pos.end : path1Pos.end;
    _settling = move(_connectObj, stop, 1 - _currentRate);
}
