/*
 * Despawns itself, being a BaseObject, with a countdown begun at each enabling.
 */
#include "game/scenery/effects/DurableEffect.h"

COMPONENT(DurableEffect)
