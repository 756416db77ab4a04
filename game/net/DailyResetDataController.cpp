#include "game/net/DailyResetDataController.h"

COMPONENT(DailyResetDataController)
