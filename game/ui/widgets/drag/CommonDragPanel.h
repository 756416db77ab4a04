#pragma once

#include "engine/ui/Pointer.h"
#include "game/Engine.h"

/// Tells where a finger is, from its press to its end, in pixels. Of several it follows the one that came down last,
/// and then whichever moves on.
class CommonDragPanel : public Component, public PressHandler, public DragHandler {
public:
    FIELDS(CommonDragPanel)

    using Action = Callback<void(Vec2)>;
    void Init(Action beginAction, Action dragAction, Action endAction);
    bool IsDrag() const { return _finger.has_value(); }

    void onPointerDown(const Pointer& pointer) override;
    void onDrag(const Pointer& pointer) override;
    void onPointerUp(const Pointer& pointer) override;
    void onEndDrag(const Pointer& pointer) override { onPointerUp(pointer); } // of a press that it wasn't told of

protected:
    void onDisable() override { _finger.reset(); }

private:
    Action _beginAction, _dragAction, _endAction;
    std::optional<int> _finger;
};
