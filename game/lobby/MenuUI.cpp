#include "game/lobby/MenuUI.h"

COMPONENT(AlarmNoticeInfo)
COMPONENT(MenuUI)
