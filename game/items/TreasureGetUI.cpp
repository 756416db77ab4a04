/*
 * Holds just the component macro for TreasureGetUI and adds no logic.
 */
#include "game/items/TreasureGetUI.h"

COMPONENT(TreasureGetUI)
