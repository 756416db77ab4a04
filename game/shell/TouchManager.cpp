/*
 * Adds up frame time while nothing touches the screen; a touch sets it back to zero.
 */
#include "game/shell/TouchManager.h"

#include "engine/device/Input.h"

COMPONENT(TouchManager)

void TouchManager::onFrame() { nonTouchTime = input().touches().empty() ? nonTouchTime + clocks().delta() : 0; }
