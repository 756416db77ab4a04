/*
 * Applies the COMPONENT macro to BannerManager and defines nothing else.
 */
#include "game/lobby/BannerManager.h"

COMPONENT(BannerManager)
