/*
 * Registers AstarAI as a component; its one field is in the header.
 */
#include "game/travelers/AstarAI.h"

COMPONENT(AstarAI)
