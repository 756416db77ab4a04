/*
 * Registers the component, whose methods stand as inline stubs in its header.
 */
#include "game/events/PersonalEventController.h"

COMPONENT(PersonalEventController)
