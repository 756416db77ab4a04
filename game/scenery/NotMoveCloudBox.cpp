/*
 * Makes the cloud ring available as a component; its behaviour is inline.
 */
#include "game/scenery/NotMoveCloudBox.h"

COMPONENT(NotMoveCloudBox)
