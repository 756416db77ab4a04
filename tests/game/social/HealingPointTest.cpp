#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/framework/time/GameTimer.h"
#include "game/social/HealingPointElement.h"
#include "tests/game/GameTest.h"

