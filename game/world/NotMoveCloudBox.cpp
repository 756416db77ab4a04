/*
 * Holds the COMPONENT line of NotMoveCloudBox and no other code.
 */
#include "game/world/NotMoveCloudBox.h"

COMPONENT(NotMoveCloudBox)
