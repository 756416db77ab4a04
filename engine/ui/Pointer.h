#pragma once

#include "engine/math/Vector.h"
#include "engine/object/Object.h"

namespace engine {

/// A finger on the screen, or the mouse, as the elements of a screen are told of it. Positions are pixels.
struct Pointer {
    int finger = 0;      ///< as in Touch
    bool primary = true; ///< no other finger drags the same list, slider or the like
    Vec2 position, pressPosition;
    Vec2 moved;       ///< since the last frame; when a drag begins, since the press
    Ref<Object> over; ///< the topmost element under it
    int clicks = 0;   ///< 2 in the second click of a double one
    float wheel = 0;
};

// A component that wants to hear of pointers is one or more of these. An event goes to all such components of one
// object: the nearest, from the touched one upwards, that has any.

struct PressHandler {
    virtual void onPointerDown(const Pointer&) {}
    /// Whoever was told of the press is told of its end, wherever that is. It ends early when the finger starts to drag
    /// something else.
    virtual void onPointerUp(const Pointer&) {}
};

/// A click is a press that ends where it began, without a drag. Two fingers that come down on one thing together
/// pinch it; a thumb that rests there, or elsewhere, changes nothing.
struct ClickHandler {
    virtual void onPointerClick(const Pointer& pointer) = 0;
};

/// Told when a pointer comes over it or anything below it, and when it leaves. A lifted finger leaves.
struct HoverHandler {
    virtual void onPointerEnter(const Pointer&) {}
    virtual void onPointerExit(const Pointer&) {}
};

struct WheelHandler {
    virtual void onWheel(const Pointer& pointer) = 0;
};

/// Each step may be overridden, and passed on by hand to another handler.
struct DragHandler {
    /// A press that may become a drag. All handlers above it are told. When one says that it moved by itself, the
    /// finger came to stop that, and presses nothing.
    virtual bool onPotentialDrag(const Pointer&) { return false; }
    /// Whether it wants the drag that begins; when not, the next one above is asked.
    virtual bool takesDrag(const Pointer&) { return true; }
    virtual void onBeginDrag(const Pointer&) {}
    virtual void onDrag(const Pointer& pointer) = 0;
    virtual void onEndDrag(const Pointer&) {}
};

} // namespace engine
