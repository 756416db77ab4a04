/*
 * Registers the component, whose handlers all stand in its header.
 */
#include "game/lobby/mainmenu/MainMenuScrollDrag.h"

COMPONENT(MainMenuScrollDrag)
