/*
 * Makes the tuning numbers a component; there is no logic here.
 */
#include "game/ui/GlobalFactor.h"

COMPONENT(GlobalFactor)
