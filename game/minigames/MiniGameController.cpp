#include "game/minigames/MiniGameController.h"

COMPONENT(MiniGameController)
