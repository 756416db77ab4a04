#include "game/lobby/hud/TopButtonMainEventInfo.h"

COMPONENT(TopButtonMainEventInfo)
