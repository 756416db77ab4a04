/*
 * Restarts the countdown at each enabling; needs a BaseObject beside it.
 */
#include "game/scenery/effects/DurableBaseObject.h"

COMPONENT(DurableBaseObject)
