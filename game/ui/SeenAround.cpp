/*
 * Climbs from parent to parent up to the first active thing; a root is returned even when it is
 * inactive.
 */
#include "game/ui/SeenAround.h"

Object& seenAround(Object& thing) { return thing.active() || !thing.parent() ? thing : seenAround(*thing.parent()); }
