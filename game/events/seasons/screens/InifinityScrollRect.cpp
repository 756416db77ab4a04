/*
 * Shows any number of pages in a ring with at most three slot objects. `_place` is a position in
 * pages that runs on past the last page and below zero, and `wrapped` brings it back to a slot or
 * a data index. InitSlot starts at page 0, Execute turns to the next page once the wait is over,
 * and a finger shifts the place directly. Each of these ends in _MoveTo, which places the slots
 * and fills those whose page changed.
 */
#include "game/events/seasons/screens/InifinityScrollRect.h"

#include "game/events/seasons/screens/TokenEventItem_PackageBanner.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(InifinityScrollRect)

static int wrapped(int index, int count) { return ((index % count) + count) % count; }

void InifinityScrollRect::InitSlot(int count, Object& originalItem, Ref<NaviDotSystem> dots, Bind bind) {
    // A turn still running would go on moving the new pages from the old place.
    _turning.kill();
    draging = false;
    autoScrollWaitTime = 0;
    _count = count;
    _bind = std::move(bind);
    naviDotSystem = dots;
    _slots.clear();
    showSlots(originalItem, count > 1 ? 3 : count, [this](Object& slot, int) { _slots.push_back({&slot}); });
    // With no pages there is no slot, and `wrapped` would divide by zero.
    if (count > 0) _MoveTo(0);
}

void InifinityScrollRect::InitSlot(std::vector<Found<CSVData::ShopData>> datas,
                                   TokenEventItem_PackageBanner& originalItem, Ref<NaviDotSystem> dots) {
    InitSlot(int(datas.size()), originalItem.object(), dots, [datas](Object& page, int index) {
        page.get<TokenEventItem_PackageBanner>()->SetBanner(datas[size_t(index)], index);
    });
}

void InifinityScrollRect::Execute(float elapsed) {
    if (_count < 2 || draging || _turning.playing()) return;
    autoScrollWaitTime += elapsed;
    if (autoScrollWaitTime >= autoScrollTime) _TurnTo(_Middle() + 1, autoScrollSpeed);
}

// With five pages and a place of 4.6 the middle is 5: pages 4, 5 and 6 use slots 1, 2 and 0 and
// show data 4, 0 and 1.
void InifinityScrollRect::_MoveTo(float place) {
    _place = place;
    int beside = int(_slots.size()) / 2;
    for (int page = _Middle() - beside; page <= _Middle() + beside; page++) {
        Slot& slot = _slots[size_t(wrapped(page, int(_slots.size())))];
        float left = float(page) - place; // in widths of the view
        slot.object->transform().setAnchors({left, 0}, {left + 1, 1});
        if (std::exchange(slot.page, page) != page) _bind(*slot.object, wrapped(page, _count));
    }
    if (naviDotSystem) naviDotSystem->OnChangeNaviDot(wrapped(_Middle(), _count));
}

void InifinityScrollRect::_TurnTo(int page, float speed) {
    autoScrollWaitTime = 0;
    // Half a page in a view 1200 units wide takes 0.5 s at a speed of 1200.
    float seconds = std::abs(float(page) - _place) * transform().size().x / speed;
    _turning = animate(_place, float(page), seconds, this, &InifinityScrollRect::_MoveTo);
}

bool InifinityScrollRect::takesDrag(const Pointer& pointer) {
    return pointer.primary && _count > 1 && std::abs(pointer.moved.x) >= std::abs(pointer.moved.y);
}

void InifinityScrollRect::onBeginDrag(const Pointer&) {
    _turning.kill();
    draging = true;
}

void InifinityScrollRect::onDrag(const Pointer& pointer) {
    if (draging) _MoveTo(_place - pointer.moved.x / transform().screenArea().size.x);
}

void InifinityScrollRect::onEndDrag(const Pointer&) {
    if (std::exchange(draging, false)) _TurnTo(_Middle(), adjustScrollSpeed);
}

void InifinityScrollRect::onDisable() {
    // Without this `draging` would stay set and Execute would never turn the pages again.
    if (std::exchange(draging, false)) _MoveTo(float(_Middle()));
}
