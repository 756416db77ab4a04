#pragma once

#include "engine/ui/ScrollView.h"

namespace engine {

/// A ScrollView that comes to rest on its pages, the shown children of its content.
class PageView : public ScrollView {
public:
    FIELDS(PageView, page_, turned, marks)

    int page() const { return page_; }
    /// Held within the pages that there are now.
    void turnTo(int page, bool atOnce = false);
    /// Raised with each other page.
    Event<int> turned;

    bool onPotentialDrag(const Pointer&) override { return false; } ///< a page that is on its way arrives
    void onEndDrag(const Pointer& pointer) override;

protected:
    void onStart() override;

private:
    std::vector<Object*> pages() const;
    Vec2 offsetOf(const Object& page) const;
    void showMark() const;

    OptionalRef<Object> marks; ///< its children are toggles; that of the page is on
    int page_ = 0;
};

} // namespace engine
