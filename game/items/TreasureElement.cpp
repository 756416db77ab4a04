#include "game/items/TreasureElement.h"

COMPONENT(TreasureElement)
