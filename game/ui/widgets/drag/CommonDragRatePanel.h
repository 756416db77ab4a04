#pragma once

#include "engine/ui/Pointer.h"
#include "game/Engine.h"

/// Tells how far a finger has dragged along one axis, from -1 to 1.
class CommonDragRatePanel : public Component, public DragHandler {
public:
    FIELDS(CommonDragRatePanel, isXrate, checkSize)

    void Init(Callback<void()> beginAction, Callback<void(float rate)> dragAction, Callback<void()> endAction);
    bool IsDrag() const { return _bStartDrag; }
    /// Tells of the end, also when nobody drags. What the finger does after that is not told.
    void ForceEndDrag();

    bool takesDrag(const Pointer& pointer) override { return pointer.primary; }
    void onBeginDrag(const Pointer&) override;
    void onDrag(const Pointer& pointer) override;
    void onEndDrag(const Pointer&) override { _End(); }

protected:
    void onDisable() override { _End(); }

private:
    void _End();

    bool isXrate = false;
    float checkSize = 200; ///< the way that counts as 1, in units of the screen
    Callback<void()> _beginAction, _endAction;
    Callback<void(float)> _dragAction;
    bool _bStartDrag = false;
};
