#include "game/economy/PhotoMissionController.h"

COMPONENT(PhotoMissionController)
