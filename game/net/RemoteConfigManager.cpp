/*
 * Only hands RemoteConfigManager to COMPONENT, since the header defines its methods.
 */
#include "game/net/RemoteConfigManager.h"

COMPONENT(RemoteConfigManager)
