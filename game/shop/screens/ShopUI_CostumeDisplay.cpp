#include "game/shop/screens/ShopUI_CostumeDisplay.h"

COMPONENT(ShopUI_CostumeDisplay)
