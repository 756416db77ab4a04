/*
 * Scrolls through any number of pages with at most three objects. `_place` is a page number that
 * runs on without wrapping; _MoveTo lays the slots around it and binds a slot when its page
 * changes. InitSlot comes first and starts the turning, a drag stops it and moves `_place`, and
 * onEndDrag glides to a whole page, after which _TurnOn waits for the next.
 */
#include "game/ui/widgets/InifinityScrollRect.h"

#include "engine/ui/Toggle.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(InifinityScrollRect)

static int wrapped(int index, int count) { return ((index % count) + count) % count; }

void InifinityScrollRect::InitSlot(int count, Bind bind) {
    _turning.kill();
    _count = count;
    _bind = std::move(bind);
    _slots.clear();
    _lit = -1;
    if (naviDot) showSlots(*naviDot, count > 1 ? count : 0, [](Object&, int) {});
    // No page needs no slot, a single page needs one, and two or more need three: the middle page
    // and a neighbour on either side.
    showSlots(*originItem, std::min(count, 1) * (count > 1 ? 3 : 1),
              [this](Object& slot, int) { _slots.push_back({&slot}); });
    if (count == 0) return;
    _MoveTo(0);
    if (count > 1) _TurnOn();
}

// Needs at least one page, since wrapped takes a remainder by the count.
int InifinityScrollRect::CurrentPage() const { return wrapped(_middle(), _count); }

void InifinityScrollRect::_MoveTo(float place) {
    _place = place;
    int beside = int(_slots.size()) / 2;
    for (int page = _middle() - beside; page <= _middle() + beside; page++) {
        // A page keeps its slot while it is near. From page 4 to 5 the slots of 4 and 5 stay, and
        // the one that held 3 is bound to 6.
        Slot& slot = _slots[size_t(wrapped(page, int(_slots.size())))];
        float left = float(page) - place; // in widths of the view
        slot.object->transform().setAnchors({left, 0}, {left + 1, 1});
        // The slot remembers the unwrapped number, so it is bound once per change and not on each
        // step of an animation.
        if (std::exchange(slot.page, page) != page) _bind(*slot.object, wrapped(page, _count));
    }
    _ShowDots();
}

void InifinityScrollRect::_ShowDots() {
    if (!naviDot || std::exchange(_lit, CurrentPage()) == CurrentPage()) return;
    auto& dots = naviDot->parent()->children();
    for (size_t i = 0; i < dots.size(); i++) dots[i]->get<Toggle>()->setOn(int(i) == _lit);
}

void InifinityScrollRect::_TurnTo(int page, float delay) {
    _turning.kill();
    // The end of each glide starts the wait for the next, so the pages go on turning until the
    // motion is killed.
    _turning = animate(_place, float(page), 0.35f, this, &InifinityScrollRect::_MoveTo)
                   .ease(Ease::OutCubic)
                   .delay(delay)
                   .then(this, &InifinityScrollRect::_TurnOn);
}

bool InifinityScrollRect::takesDrag(const Pointer& pointer) {
    return pointer.primary && _count > 1 && std::abs(pointer.moved.x) >= std::abs(pointer.moved.y);
}

void InifinityScrollRect::onBeginDrag(const Pointer&) {
    _turning.kill();
    _grabbed = _place;
}

void InifinityScrollRect::onDrag(const Pointer& pointer) {
    // A finger that crosses the whole width moves one page, which is also the most for one drag.
    // From page 2, a move to the left by 0.3 of the width gives 2.3.
    float way = (pointer.position.x - pointer.pressPosition.x) / transform().screenArea().size.x;
    _MoveTo(_grabbed - clamp(way, -1.f, 1.f));
}

/// A quick flick is enough for the next page.
void InifinityScrollRect::onEndDrag(const Pointer& pointer) {
    constexpr float flick = 0.02f; // of the width, in the last frame
    float speed = pointer.moved.x / transform().screenArea().size.x;
    // A slow release settles on the nearest page and a flick goes on in its direction: at 2.2 the
    // first leads to 2, and a flick to the left to 3.
    int page = std::abs(speed) < flick ? _middle() : int(speed < 0 ? std::ceil(_place) : std::floor(_place));
    _TurnTo(page, 0);
}
