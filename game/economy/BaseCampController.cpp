#include "game/economy/BaseCampController.h"

COMPONENT(BaseCampController)
