/*
 * Only hands PushNotiManager to COMPONENT, since the header defines its methods.
 */
#include "game/net/PushNotiManager.h"

COMPONENT(PushNotiManager)
