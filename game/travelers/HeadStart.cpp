#include "game/framework/developer/HeadStart.h"

void HeadStart::travelers(Stage) {} // unbuilt
