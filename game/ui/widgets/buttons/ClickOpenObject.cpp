#include "game/ui/widgets/buttons/ClickOpenObject.h"

COMPONENT(ClickOpenObject)
