/*
 * Places the children evenly on a circle by one number, `_steps`, which counts how many places the
 * wheel is turned. Dragging sets it directly through _Turn, while a button press or the end of a
 * drag animates it to a whole number through _GoTo. A new drag or _GoTo kills the running
 * animation first, so that two never drive the wheel at once.
 */
#include "game/ui/widgets/CommonMoveRotatePanel.h"

#include "game/framework/Util.h"

COMPONENT(CommonMoveRotatePanel)

void CommonMoveRotatePanel::_Turn(float steps) {
    constexpr float hiddenAbove = 0.4f; // of the radius
    _steps = steps;
    auto& things = object().children();
    for (size_t i = 0; i < things.size(); i++) {
        // One step is the angle between neighbours: with 4 children it is 90 degrees, and at 0
        // steps they stand at -90, 0, 90 and 180.
        Vec2 place = Pebblestone::Util::GetCirclePos(radius, (float(i) + steps) * 360 / float(things.size()) - 90);
        things[i]->transform().setAnchoredPosition(place);
        // With a radius of 400, a child at a height of 160 or more is hidden.
        things[i]->setShown(place.y < radius * hiddenAbove);
    }
}

void CommonMoveRotatePanel::_GoTo(float steps, float seconds) {
    _turning.kill();
    _turning = animate(_steps, steps, seconds, this, &CommonMoveRotatePanel::_Turn);
}

// Rounding first keeps the goal whole when pressed in mid-turn: from 1.3, right leads to 2 and
// left to 0.
void CommonMoveRotatePanel::ForceMoveByButton(bool isRight) { _GoTo(std::round(_steps) + (isRight ? 1 : -1), 0.8f); }

bool CommonMoveRotatePanel::takesDrag(const Pointer& pointer) {
    return pointer.primary && std::abs(pointer.moved.x) >= std::abs(pointer.moved.y);
}

void CommonMoveRotatePanel::onBeginDrag(const Pointer&) {
    _turning.kill();
    _startSteps = _steps;
}

/// One drag turns it by one thing at most.
void CommonMoveRotatePanel::onDrag(const Pointer& pointer) {
    float way = transform().toLocal(pointer.position).x - transform().toLocal(pointer.pressPosition).x;
    _Turn(_startSteps + clamp(way / checkSize, -1.f, 1.f));
}

void CommonMoveRotatePanel::onEndDrag(const Pointer&) { _GoTo(std::round(_steps), 0.4f); }
