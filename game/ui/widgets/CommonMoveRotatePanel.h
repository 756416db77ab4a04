#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Pointer.h"
#include "game/Engine.h"

/// A wheel that a finger turns from one thing to the next: its children stand on a circle, and those at its top are
/// hidden.
class CommonMoveRotatePanel : public Component, public DragHandler {
public:
    FIELDS(CommonMoveRotatePanel, radius, checkSize)
    OPERATIONS(CommonMoveRotatePanel, ForceMoveByButton)

    void ForceMoveByButton(bool isRight);

    bool takesDrag(const Pointer& pointer) override;
    void onBeginDrag(const Pointer&) override;
    void onDrag(const Pointer& pointer) override;
    void onEndDrag(const Pointer&) override;

protected:
    void onStart() override { _Turn(0); }

private:
    void _Turn(float steps);
    void _GoTo(float steps, float seconds);

    float radius = 400;
    float checkSize = 200; ///< how far a finger goes from one thing to the next

    float _steps = 0, _startSteps = 0; ///< how far it is turned, in things
    Motion _turning;
};
