/*
 * Scrolls to whole pages and tells listeners and marks which one is current. The start, callers
 * and the end of a drag all go through turnTo(), which limits the page, moves the view, updates
 * the marks and then raises turned.
 */
#include "engine/ui/PageView.h"

#include "engine/object/Link.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Toggle.h"

namespace engine {

COMPONENT(PageView)

static constexpr float secondsAhead = 0.15f; ///< how far a swipe carries on

void PageView::onStart() {
    // offsetOf() reads sizes and places, so these have to be settled first.
    Layout::arrangeChanged();
    turnTo(page_, true);
}

std::vector<Object*> PageView::pages() const {
    std::vector<Object*> shown;
    for (Object* child : contentObject().children())
        if (child->shown()) shown.push_back(child);
    return shown;
}

/// That which brings its middle to the middle of the view.
Vec2 PageView::offsetOf(const Object& page) const {
    Vec2 middle = transform().toLocal(page.transform().toWorld(page.transform().area().center())).xy();
    Vec2 way = middle - transform().area().center();
    // The scroll offset counts downwards, while local y grows upwards.
    return offset() + Vec2{way.x, -way.y};
}

void PageView::turnTo(int page, bool atOnce) {
    auto all = pages();
    if (all.empty()) return;
    page = clamp(page, 0, int(all.size()) - 1);
    Vec2 offset = offsetOf(*all[size_t(page)]);
    atOnce ? setOffset(offset) : glideTo(offset);
    // page_ is set before turned is raised, so listeners that call page() read the new one.
    bool isOther = page != std::exchange(page_, page);
    showMark();
    if (isOther) turned(page);
}

void PageView::showMark() const {
    if (!marks) return;
    auto& all = marks->children();
    for (size_t i = 0; i < all.size(); i++)
        if (Ref<Toggle> mark = all[i]->get<Toggle>()) mark->setOn(int(i) == page_);
}

void PageView::onEndDrag(const Pointer& pointer) {
    ScrollView::onEndDrag(pointer);
    auto all = pages();
    Vec2 goal = offset() + speed() * secondsAhead;
    auto away = [&](Object* page) { return distance(offsetOf(*page), goal); };
    auto nearest = std::min_element(all.begin(), all.end(), [&](Object* a, Object* b) { return away(a) < away(b); });
    // A swipe moves by one page at most: from page 2, a goal nearest to page 5 turns to 3.
    turnTo(clamp(int(nearest - all.begin()), page_ - 1, page_ + 1));
}

} // namespace engine
