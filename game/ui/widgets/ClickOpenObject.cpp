/*
 * Carries the COMPONENT entry for ClickOpenObject and defines no function.
 */
#include "game/ui/widgets/ClickOpenObject.h"

COMPONENT(ClickOpenObject)
