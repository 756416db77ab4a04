#include "game/shop/InAppManager.h"

COMPONENT(InAppManager)
