/*
 * Registers TravelPlace as a component; its one listed field is placeCameraData.
 */
#include "game/economy/TravelPlace.h"

COMPONENT(TravelPlace)
