#include "game/state/DecoDataInfo.h"

COMPONENT(DecoDataInfo)
