/*
 * Copies the first slot until its parent has enough children, then fills those in use and hides
 * the rest. Copies are kept for later calls, and every sibling after the first counts as a slot,
 * so nothing else may follow it there.
 */
#include "game/ui/widgets/Slots.h"

void showSlots(Object& first, int count, const std::function<void(Object&, int)>& fill) {
    Object& all = *first.parent();
    int place = first.siblingIndex();
    while (int(all.children().size()) < place + count) first.copy(&all);
    for (int i = 0; i < int(all.children().size()) - place; i++) {
        Object& slot = *all.children()[size_t(place + i)];
        slot.setShown(i < count);
        if (i < count) fill(slot, i);
    }
}
