#include "game/items/InventoryController.h"

COMPONENT(InventoryController)
