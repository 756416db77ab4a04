/*
 * Creates the one PlatformManager on first use, with Platform_Editor until SetPlatform replaces
 * it.
 */
#include "game/net/PlatformManager.h"

#include "game/net/Platform_Editor.h"

PlatformManager::PlatformManager()
    : _currentPlatform(std::make_unique<Platform_Editor>()) {}

PlatformManager& PlatformManager::Instance() {
    static PlatformManager manager;
    return manager;
}
