/*
 * Registers the component whose two colours EventBoardStage gives to the camera.
 */
#include "game/events/boards/EventBoardBackground.h"

COMPONENT(EventBoardBackground)
