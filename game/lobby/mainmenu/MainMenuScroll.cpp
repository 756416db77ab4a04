/*
 * Snaps a row of pages to the one at `_currentIndex`. The base class scrolls while the finger is
 * down; on release the length of the swipe picks the same page or a neighbour, the row glides
 * there and the listener is told the index, even if it is unchanged.
 */
#include "game/lobby/mainmenu/MainMenuScroll.h"

#include "game/ui/UIManager.h"

COMPONENT(MainMenuScroll)

static constexpr int lastScrolledPage = 3;
static constexpr float turningWay = 100;

// With a canvas 1080 wide and a space of 20, page 2 lies at 2200.
Vec2 MainMenuScroll::_Destination() const {
    return {(UIManager::Instance().CanvasSize().x + _fSpace) * float(_currentIndex), 0};
}

void MainMenuScroll::SetIndex(int index, bool bForce) {
    _currentIndex = index;
    bForce ? setOffset(_Destination()) : glideTo(_Destination());
}

/// Who pulls too far beyond either end loses the grip.
void MainMenuScroll::onDrag(const Pointer& pointer) {
    if (_scrollState == E_ScrollState::E_None) return;
    CustomScrollRect::onDrag(pointer);
    float beyond = offset().x - _Destination().x;
    if ((_currentIndex == lastScrolledPage && beyond > turningWay) || (_currentIndex == 0 && beyond < -turningWay)) {
        CustomScrollRect::onEndDrag(pointer);
        glideTo(_Destination());
    }
}

void MainMenuScroll::onEndDrag(const Pointer& pointer) {
    if (_scrollState == E_ScrollState::E_None) return;
    float way = pointer.position.x - pointer.pressPosition.x;
    CustomScrollRect::onEndDrag(pointer);
    // From page 1, a swipe of 150 to the left gives 2 and one of 150 to the right gives 0; the
    // clamp holds the end pages.
    SetIndex(std::clamp(_currentIndex + (way < -turningWay) - (way > turningWay), 0, lastScrolledPage), false);
    _onChangeIndex(_currentIndex);
}
