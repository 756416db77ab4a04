/*
 * Holds the back key while the screen exists and turns a press into Close.
 */
#include "game/desktop/DeviceScreen.h"

#include "engine/device/Input.h"
#include "game/ui/words/Holds.h"

void DeviceScreen::onCreate() { _backKey = blockBackKey(); }

void DeviceScreen::onFrame() {
    if (input().pressed(Key::Back)) Close();
}
