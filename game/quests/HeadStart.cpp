#include "game/framework/developer/HeadStart.h"

void HeadStart::quests(Stage) {} // unbuilt
