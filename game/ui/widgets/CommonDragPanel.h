#pragma once

#include "engine/ui/Pointer.h"
#include "game/Engine.h"

/// Tells where a finger is, from its press to its end, in pixels.
class CommonDragPanel : public Component, public PressHandler, public DragHandler {
public:
    FIELDS(CommonDragPanel, onBeginDrag, onUpdatePosition, onEndDrag)

    Event<Vec2> onBeginDrag, onUpdatePosition, onEndDrag;

    void onPointerDown(const Pointer& pointer) override { onBeginDrag(pointer.position); }
    void onDrag(const Pointer& pointer) override { onUpdatePosition(pointer.position); }
    void onPointerUp(const Pointer& pointer) override { onEndDrag(pointer.position); }
};
