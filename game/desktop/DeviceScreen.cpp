#include "game/desktop/DeviceScreen.h"

#include "engine/device/Input.h"
#include "game/ui/UIManager.h"

void DeviceScreen::onCreate() { UIManager::Instance().SetBlockBackButton(true); }

void DeviceScreen::onFrame() {
    if (input().pressed(Key::Back)) Close();
}

void DeviceScreen::onDestroy() {
    if (UIManager::CheckInstance()) UIManager::Instance().SetBlockBackButton(false);
}
