/*
 * Registers the component that the screens of events build on.
 */
#include "game/events/EventBaseUI.h"

COMPONENT(EventBaseUI)
