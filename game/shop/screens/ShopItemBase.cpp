#include "game/shop/screens/ShopItemBase.h"

COMPONENT(ShopItemBase)
