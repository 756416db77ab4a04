#include "game/actors/activators/DynamicInitializer.h"

COMPONENT(DynamicInitializer)
