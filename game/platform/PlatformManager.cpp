#include "game/platform/PlatformManager.h"

#include "game/platform/Platform_AOS.h"
#include "game/platform/services/DeviceServices.h"

PlatformManager::PlatformManager()
    : _currentPlatform(std::make_unique<Platform_AOS>()) {}

PlatformManager& PlatformManager::Instance() {
    static PlatformManager manager;
    return manager;
}
