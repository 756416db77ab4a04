/*
 * Holds the COMPONENT line of GraphicManager and no other code.
 */
#include "game/world/GraphicManager.h"

COMPONENT(GraphicManager)
