#include "game/framework/developer/HeadStart.h"

void HeadStart::economy(Stage) {} // unbuilt
