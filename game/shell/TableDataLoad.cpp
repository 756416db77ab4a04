/*
 * Lets one frame go by and leaves, with no other work.
 */
#include "game/shell/TableDataLoad.h"

COMPONENT(TableDataLoad)

Routine TableDataLoad::Execute() {
    co_await nextFrame();
    Leave(0.5f);
}
