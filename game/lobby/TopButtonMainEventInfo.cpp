/*
 * Registers TopButtonMainEventInfo as a component, so that objects can carry it.
 */
#include "game/lobby/TopButtonMainEventInfo.h"

COMPONENT(TopButtonMainEventInfo)
