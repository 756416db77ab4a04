/*
 * Holds just the COMPONENT line, as the class needs no method bodies here.
 */
#include "game/camera/OnlyShowCamera.h"

COMPONENT(OnlyShowCamera)
