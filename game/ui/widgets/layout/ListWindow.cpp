/*
 * Measures each frame how much of the window its visible list leaves empty, and shrinks the window
 * by that.
 */
#include "game/ui/widgets/layout/ListWindow.h"

#include <algorithm>

COMPONENT(ListWindow)

void ListWindow::onStart() {
    _size = transform().sizeDelta();
    _place = transform().anchoredPosition();
    _lists = object().findAll<ScrollView>();
    // Only lists that scroll vertically can tell how high the window need be.
    std::erase_if(_lists, [](const Ref<ScrollView>& list) { return !list->vertical(); });
}

float ListWindow::_Spare() const {
    if (_lists.empty()) return tallest > 0 ? transform().size().y + _spare - tallest : 0;
    constexpr float oneRow = 150, notice = 380; // which stands there when no list does
    auto seen = std::ranges::find_if(_lists, [](const Ref<ScrollView>& list) { return list->object().active(); });
    const ScrollView& list = seen == _lists.end() ? *_lists.front() : **seen;
    const float needed = seen == _lists.end() ? notice : std::max(list.contentObject().transform().size().y, oneRow);
    // Adding what was already taken off gives the full height again, so the result holds still: a
    // list of 1000 with 400 of content spares 600, and once shrunk to 400 it still gives 400 + 600
    // - 400.
    return list.transform().size().y + _spare - needed;
}

void ListWindow::onLateFrame() {
    const float spare = std::max(_Spare(), 0.0f);
    if (std::abs(spare - _spare) < 1) return;
    _spare = spare;
    transform().setSizeDelta(_size - Vec2{0, spare});
    // Keeps the top edge in place: with the pivot at 0.5, a window 600 lower moves up by 300.
    transform().setAnchoredPosition(_place + Vec2{0, spare * (1 - transform().pivot().y)});
}
