#include "game/items/CostumeShopDisplayController.h"

COMPONENT(CostumeShopDisplayController)
