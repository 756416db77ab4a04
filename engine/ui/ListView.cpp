/*
 * Keeps a small pool of row copies and moves them to the indices near the view. show() sets the
 * height of the content for all rows; after that each late frame compares the scroll offset with
 * the slots and binds only rows that came in, while refresh() binds those in view again. The
 * template row must be set before show().
 */
#include "engine/ui/ListView.h"

#include "engine/object/Link.h"

#include <algorithm>

namespace engine {

COMPONENT(ListView)

void ListView::onCreate() {
    if (row) row->hide();
}

void ListView::show(int count, Bind bind) {
    count_ = std::max(count, 0);
    bind_ = std::move(bind);
    Ref<ScrollView> view = get<ScrollView>();
    // Three rows of 50 with a gap of 10 and a padding of 5 above and below give 185 - 10 + 5 =
    // 180, as no gap follows the last row.
    view->contentObject().transform().setHeight(topOf(count_) - (count_ ? gap_ : 0) + padding_.y);
    transform().resized(); // for the layout around it: it wants to be as high as its rows
    refresh();
}

void ListView::refresh() { fill(true); }

void ListView::refresh(int index) {
    if (Ref<Object> shown = rowOf(index)) bind_(*shown, index);
}

float ListView::topOf(int index) const { return padding_.w + float(index) * (row->transform().size().y + gap_); }

int ListView::indexAt(float top) const {
    // At least 1 keeps the division valid for flat rows without a gap. The result may lie outside
    // the list; fill() limits it.
    return int(std::floor((top - padding_.w) / std::max(row->transform().size().y + gap_, 1.f)));
}

void ListView::onLateFrame() {
    if (bind_) fill(false);
}

/// Keeps a row's height more on both sides, for what moves later in the frame. Those who hold on to an object find the
/// same row in it while that is in view.
void ListView::fill(bool anew) {
    Ref<ScrollView> view = get<ScrollView>();
    float top = view->offset().y, spare = row->transform().size().y;
    int first = std::max(indexAt(top - spare), 0),
        end = std::min(indexAt(top + transform().size().y + spare) + 1, count_);
    std::erase_if(slots_, [](const Slot& slot) { return !slot.object; });
    // Freed before the loop below, so that rows coming in can take over these objects in the same
    // pass.
    for (Slot& slot : slots_)
        if (slot.index < first || slot.index >= end) slot.index = none;
    for (int i = first; i < end; i++) {
        auto slot = std::ranges::find(slots_, i, &Slot::index);
        if (slot != slots_.end() && !anew) continue;
        if (slot == slots_.end()) slot = std::ranges::find(slots_, none, &Slot::index);
        if (slot == slots_.end()) slot = slots_.insert(slot, {&row->copy(&view->contentObject()), none});
        fill(*slot, i);
    }
    for (Slot& slot : slots_) slot.object->setShown(slot.index != none);
}

void ListView::fill(Slot& slot, int index) {
    slot.index = index;
    Transform& place = slot.object->transform();
    place.setAnchors({0, 1}, {1, 1});
    place.setPivot({0.5f, 1});
    place.setSizeDelta({-padding_.x - padding_.z, row->transform().size().y});
    // A padding of 20 left and 10 right narrows the row by 30 and shifts it by 5.
    place.setAnchoredPosition({(padding_.x - padding_.z) / 2, -topOf(index)});
    slot.object->show();
    bind_(*slot.object, index);
}

Ref<Object> ListView::rowOf(int index) const {
    for (const Slot& slot : slots_)
        if (slot.index == index && index != none) return slot.object;
    return nullptr;
}

Vec2 ListView::offsetOf(int index) const {
    return {0, index > 0 ? std::min(topOf(std::min(index, count_)) - gap_, get<ScrollView>()->reach().y) : 0};
}

void ListView::goTo(int index, bool atOnce) {
    Ref<ScrollView> view = get<ScrollView>();
    atOnce ? view->setOffset(offsetOf(index)) : view->glideTo(offsetOf(index));
}

} // namespace engine
