#include "game/shell/TouchManager.h"

COMPONENT(TouchManager)
