/*
 * Shows the item at the given index and hides the others; an index outside the list hides them
 * all.
 */
#include "tests/gallery/Showcase.h"

#include "engine/object/Link.h"

COMPONENT(Showcase)

void Showcase::present(int item) {
    for (size_t i = 0; i < items.size(); i++) items[i]->setShown(int(i) == item);
}
