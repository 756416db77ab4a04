/*
 * Holds the COMPONENT line of InteractiveObjectManager and no other code.
 */
#include "game/world/InteractiveObjectManager.h"

COMPONENT(InteractiveObjectManager)
