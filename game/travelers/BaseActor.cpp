/*
 * Registers BaseActor as a component; its methods are in the header.
 */
#include "game/travelers/BaseActor.h"

using Pebblestone::Actor::BaseActor;
COMPONENT(BaseActor)
