#include "game/events/EventController.h"

COMPONENT(EventController)
