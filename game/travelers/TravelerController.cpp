#include "game/travelers/TravelerController.h"

COMPONENT(TravelerController)
