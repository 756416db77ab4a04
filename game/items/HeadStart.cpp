#include "game/framework/developer/HeadStart.h"

void HeadStart::items(Stage) {} // unbuilt
