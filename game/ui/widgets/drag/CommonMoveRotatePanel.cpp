/*
 * Turns a wheel by dragging or by button and lets it come to rest on a whole step. Init sets
 * copies of basicPoint in a circle on the wheel, so they turn with it, and _Carry moves the
 * connected objects after them in every Execute. StartMove and DoMove turn the wheel directly,
 * while _SnapTo leaves that to a motion.
 */
#include "game/ui/widgets/drag/CommonMoveRotatePanel.h"

#include "engine/ui/CanvasGroup.h"
#include "game/framework/PluginUtil.h"
#include "game/framework/Util.h"

COMPONENT(CommonMoveRotatePanel)

void CommonMoveRotatePanel::Init() {
    if (dragRatePanel)
        dragRatePanel->Init({this, &CommonMoveRotatePanel::StartMove}, {this, &CommonMoveRotatePanel::DoMove},
                            {this, &CommonMoveRotatePanel::EndMove});
    // Counting from the points that exist lets a second Init add only what is lacking. With 8
    // points the steps are 45 degrees, so point 2 stands at 90.
    for (int i = int(_pointObj.size()); i < pointCount; i++) {
        Object& point = Pebblestone::PluginUtil::Instantiate(*basicPoint, &_Wheel());
        point.transform().setAnchoredPosition(Pebblestone::Util::GetCirclePos(radius, float(i) * _OneStepAngle()));
        _pointObj.push_back(&point);
    }
    // A share of 1 puts the things on their points at once, with no trailing at the start.
    _Carry(1);
    EndMove();
}

void CommonMoveRotatePanel::Execute(float elapsed) { _Carry(rotateSpeed * elapsed); }

void CommonMoveRotatePanel::_Carry(float share) {
    constexpr float hiddenAbove = 0.4f; // of the radius
    constexpr float arrived = 0.01f;    // pixels; a wheel at rest gives the screen nothing to draw anew
    // Things beyond the number of points are neither moved nor hidden.
    for (size_t i = 0; i < std::min(connectObj.size(), _pointObj.size()); i++) {
        Transform& thing = connectObj[i]->transform();
        Vec3 point = _pointObj[i]->transform().position();
        if (distance(thing.position(), point) > arrived)
            thing.setPosition(lerp(thing.position(), point, clamp01(share)));
        if (auto group = connectObj[i]->get<CanvasGroup>())
            group->setAlpha(thing.anchoredPosition().y >= radius * hiddenAbove ? 0 : 1);
    }
}

void CommonMoveRotatePanel::StartMove() {
    // Stopped before the angle is read, or the motion would go on turning the wheel against the
    // drag.
    _turning.kill();
    _startAngle = _Angle();
    _startRotate = true;
}

void CommonMoveRotatePanel::DoMove(float rate) {
    if (!_startRotate) return;
    _currentRate = rate;
    // Counted from the angle at the start of the drag, so rates don't add up: from 90 with steps
    // of 45, a rate of -0.5 gives 67.5.
    _Wheel().transform().setLocalAngles({0, 0, _startAngle + _OneStepAngle() * rate});
}

void CommonMoveRotatePanel::_SnapTo(int addIdx, float seconds) {
    // Nearness doesn't count across 0: just before it, the last point is the nearest.
    int nearest = std::min(int(std::lround(_Angle() / _OneStepAngle())), pointCount - 1);
    // Adding pointCount keeps the remainder from being negative: one back from point 0 is (0 - 1 +
    // 8) % 8 = 7.
    int point = (nearest + addIdx + pointCount) % pointCount;
    _turning.kill();
    _turning = rotate(&_Wheel(), {0, 0, float(point) * _OneStepAngle()}, seconds);
    _currentRate = 0;
    // Whatever is left of a drag can't turn the wheel now, until the next StartMove.
    _startRotate = false;
}
