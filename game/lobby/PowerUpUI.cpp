/*
 * Registers PowerUpUI, a component without fields or methods of its own.
 */
#include "game/lobby/PowerUpUI.h"

COMPONENT(PowerUpUI)
