#include "game/lobby/TopUI.h"

COMPONENT(TopUI)
