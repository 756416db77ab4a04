#include "game/shop/ShopManager.h"

COMPONENT(ShopManager)
