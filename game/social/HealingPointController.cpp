#include "game/social/HealingPointController.h"

COMPONENT(HealingPointController)
