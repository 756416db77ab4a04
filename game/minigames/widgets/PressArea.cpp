/*
 * Registers a component whose whole behaviour stands in its header.
 */
#include "game/minigames/widgets/PressArea.h"

COMPONENT(PressArea)
