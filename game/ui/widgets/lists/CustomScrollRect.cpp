/*
 * Adds a drag state and two callbacks to ScrollView. A drag that ScrollView takes runs from
 * onBeginDrag to onEndDrag; one that it refuses is waited out by _SitOut. Both finish in _End.
 */
#include "game/ui/widgets/lists/CustomScrollRect.h"

#include "engine/device/Input.h"

COMPONENT(CustomScrollRect)

void CustomScrollRect::SetDragEventDelegate(Callback<void()> onBeginDrag, Callback<void()> onEndDrag) {
    _onBeginDrag = std::move(onBeginDrag);
    _onEndDrag = std::move(onEndDrag);
}

bool CustomScrollRect::takesDrag(const Pointer& pointer) {
    // While a refused finger is being waited out, no other drag is taken either.
    if (!pointer.primary || _scrollState == E_ScrollState::E_Immovable) return false;
    if (ScrollView::takesDrag(pointer)) return true;
    _SitOut(pointer.finger);
    return false;
}

Routine CustomScrollRect::_SitOut(int finger) {
    // Holds this state, looking once a frame, until the touch is gone or over.
    _scrollState = E_ScrollState::E_Immovable;
    while (input().touch(finger) && !input().touch(finger)->over()) co_await nextFrame();
    _End();
}

void CustomScrollRect::onBeginDrag(const Pointer& pointer) {
    ScrollView::onBeginDrag(pointer);
    bool hasOneAxis = horizontal() != vertical();
    _scrollState = hasOneAxis ? E_ScrollState::E_Movable : E_ScrollState::E_Drag;
    // A view that scrolls both ways or neither doesn't report its beginning, and nor does a
    // refused drag. Listeners must therefore cope with an end that had no beginning.
    if (hasOneAxis) _onBeginDrag();
}

void CustomScrollRect::onEndDrag(const Pointer& pointer) {
    ScrollView::onEndDrag(pointer);
    _End();
}

void CustomScrollRect::_End() {
    // Reset before the callback, which therefore already finds the view free for a new drag.
    _scrollState = E_ScrollState::E_None;
    _onEndDrag();
}

void CustomScrollRect::onDisable() {
    ScrollView::onDisable();
    // Clears the state directly rather than through _End, which would call _onEndDrag even when
    // nothing was dragged.
    _scrollState = E_ScrollState::E_None;
}
