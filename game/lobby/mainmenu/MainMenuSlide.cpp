/*
 * Sorts a drag into sideways or not at its first movement and reports only the sideways ones. Init
 * has to come first, since the callbacks are called unchecked.
 */
#include "game/lobby/mainmenu/MainMenuSlide.h"

#include "engine/device/Window.h"

COMPONENT(MainMenuSlide)

void MainMenuSlide::Init(Callback<void(float)> onChangeValue, Callback<void()> onEndDrag,
                         Callback<void()> onReverseMenuSlide) {
    _onChangeValue = std::move(onChangeValue);
    _onEndDrag = std::move(onEndDrag);
    _onReverseMenuSlide = std::move(onReverseMenuSlide);
}

void MainMenuSlide::onBeginDrag(const Pointer&) {
    if (_scrollState != E_ScrollState::E_None) _onReverseMenuSlide();
    _scrollState = E_ScrollState::E_Drag;
}

void MainMenuSlide::onDrag(const Pointer& pointer) {
    Vec2 way = pointer.position - pointer.pressPosition;
    if (_scrollState == E_ScrollState::E_Drag)
        _scrollState = std::abs(way.y) > std::abs(way.x) ? E_ScrollState::E_Immovable : E_ScrollState::E_Movable;
    // The way is measured from the press, not from the last event: 270 to the right in a window of
    // 1080 gives 0.25.
    if (_bActive && _scrollState == E_ScrollState::E_Movable) _onChangeValue(way.x / window().size().x);
}

void MainMenuSlide::onEndDrag(const Pointer&) {
    // The state is cleared before the callback runs, so the next swipe starts afresh.
    if (std::exchange(_scrollState, E_ScrollState::E_None) == E_ScrollState::E_Movable) _onEndDrag();
}
