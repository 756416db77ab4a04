/*
 * Only hands AdManager to COMPONENT, since the header defines its methods.
 */
#include "game/net/AdManager.h"

COMPONENT(AdManager)
