#include "game/deco/DecoObjectController.h"

COMPONENT(DecoObjectController)
