/*
 * Fills a list whose rows are reused for different entries, and moves it to a given entry, either
 * at once or by a half-second motion that the next move cuts short.
 */
#include "game/ui/widgets/lists/InfiniteScrollRect.h"

#include "game/ui/widgets/lists/InfiniteScrollBase.h"

COMPONENT(InfiniteScrollRect)

void InfiniteScrollRect::Init(int count) {
    // Also ends a motion still under way, which would go on shifting the new entries.
    VerticalMoveToIndex(0, false);
    show(count, [](Object& slot, int index) {
        slot.setName("data_" + std::to_string(index));
        slot.get<InfiniteScrollBase>()->Init(index);
    });
}

void InfiniteScrollRect::VerticalMoveToIndex(int dataIndex, bool isSmooth) {
    _scrollSequence.kill();
    if (!isSmooth) return goTo(dataIndex, true);
    Ref<ScrollView> view = get<ScrollView>();
    _scrollSequence = animate(view->offset().y, offsetOf(dataIndex).y, 0.5f, this, [view](float y) {
                          view->setOffset({0, y});
                      }).ease(Ease::InOutCirc);
}
