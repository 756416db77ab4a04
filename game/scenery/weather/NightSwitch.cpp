/*
 * The component's behaviour is all inline in its header.
 */
#include "game/scenery/weather/NightSwitch.h"

COMPONENT(NightSwitch)
