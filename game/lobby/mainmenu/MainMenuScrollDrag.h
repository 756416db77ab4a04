/*
 * Passes each drag event on to a MainMenuSlide unchanged, so that the direction and state of the
 * swipe are kept there alone. The slide also decides whether a drag is taken at all.
 */
#pragma once

#include "game/lobby/mainmenu/MainMenuSlide.h"

/// Lets swipes over something outside of the pages turn them, too.
class MainMenuScrollDrag : public Component, public DragHandler {
public:
    FIELDS(MainMenuScrollDrag, _scrollRect)

    bool takesDrag(const Pointer& pointer) override { return _scrollRect->takesDrag(pointer); }
    void onBeginDrag(const Pointer& pointer) override { _scrollRect->onBeginDrag(pointer); }
    void onDrag(const Pointer& pointer) override { _scrollRect->onDrag(pointer); }
    void onEndDrag(const Pointer& pointer) override { _scrollRect->onEndDrag(pointer); }

private:
    // Must be set before the first pointer event, as the handlers use it unchecked.
    Ref<MainMenuSlide> _scrollRect;
};
