/*
 * Makes AcquireTarget known as a component; its fields are its whole content.
 */
#include "game/ui/effects/AcquireTarget.h"

COMPONENT(AcquireTarget)
