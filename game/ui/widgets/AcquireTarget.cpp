/*
 * Carries the COMPONENT entry for AcquireTarget and defines no function.
 */
#include "game/ui/widgets/AcquireTarget.h"

COMPONENT(AcquireTarget)
