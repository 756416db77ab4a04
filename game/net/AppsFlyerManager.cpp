/*
 * Only hands AppsFlyerManager to COMPONENT, since the header defines its methods.
 */
#include "game/net/AppsFlyerManager.h"

COMPONENT(AppsFlyerManager)
