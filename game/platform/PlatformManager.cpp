/*
 * Puts a stored guest mark in front of the device's platform account: Logout sets it, a successful
 * Login removes it, and while it stands ID() is "".
 */
#include "game/platform/PlatformManager.h"

#include "engine/store/Store.h"
#include "game/data/definitions/DefsString.h"
#include "game/net/IslandOwner.h"
#include "game/platform/Platform_AOS.h"

using DefsString::guestGPGSKey;

PlatformManager::PlatformManager()
    : _currentPlatform(std::make_unique<Platform_AOS>()) {}

PlatformManager& PlatformManager::Instance() {
    static PlatformManager manager;
    return manager;
}

bool PlatformManager::IsGuest() const { return settings().integer(guestGPGSKey) == 1; }

void PlatformManager::Login(IPlatform::Done onReturnCallback, bool force) {
    if (!force && IsGuest()) return onReturnCallback(false);
    // The mark goes before the caller hears, so that ID() already asks the platform inside the
    // callback.
    auto answered = [onReturnCallback](bool isSignedIn) {
        if (isSignedIn) settings().remove(guestGPGSKey);
        onReturnCallback(isSignedIn);
    };
    _currentPlatform->Login(answered, force);
}

void PlatformManager::Logout(IPlatform::Done onReturnCallback) {
    // Marked first, so the player counts as a guest before the platform answers.
    settings().set(guestGPGSKey, 1);
    _currentPlatform->Logout(std::move(onReturnCallback));
}

bool PlatformManager::OwnsIsland() const { return IslandOwner::belongsTo(ID()); }
