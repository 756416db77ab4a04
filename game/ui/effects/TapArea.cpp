#include "game/ui/effects/TapArea.h"

COMPONENT(TapArea)
