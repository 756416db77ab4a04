#include "game/deco/DecoModeController.h"

COMPONENT(DecoModeController)
