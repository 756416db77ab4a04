#include "game/economy/TravelAreaController.h"

COMPONENT(TravelAreaController)
