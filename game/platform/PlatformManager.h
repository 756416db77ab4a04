#pragma once

#include "game/Engine.h"
#include "game/platform/IPlatform.h"

#include <memory>

class WASServerClient;

/// The player's account with the makers of the device.
class PlatformManager {
public:
    static PlatformManager& Instance();
    /// A phone's own code, and tests, give theirs.
    void SetPlatform(std::unique_ptr<IPlatform> platform) { _currentPlatform = std::move(platform); }

    void Init() { _currentPlatform->Init(); }
    /// Whoever has declined to sign in, or has signed out, is a guest until a login with `force`, whoever the device is
    /// signed in for.
    void Login(IPlatform::Done onReturnCallback, bool force);
    void Logout(IPlatform::Done onReturnCallback);
    bool IsLogin() const { return !IsGuest() && _currentPlatform->IsLogin(); }
    /// The account leads to this island, and to no other. Only then is it safe to take it off the device.
    bool OwnsIsland() const;
    void Save(IPlatform::Done onReturnCallback) { _currentPlatform->Save(std::move(onReturnCallback)); }
    void Load(IPlatform::Done onReturnCallback) { _currentPlatform->Load(std::move(onReturnCallback)); }
    std::string ID() const { return IsGuest() ? "" : _currentPlatform->Id(); }
    std::string LegacyID() const { return IsGuest() ? "" : _currentPlatform->LegacyId(); }
    std::string NickName() const { return IsGuest() ? "" : _currentPlatform->NickName(); }
    std::string Token() const { return IsGuest() ? "" : _currentPlatform->Token(); }

    /// Ties the save to the account, or goes over to the save that the account has already.
    void OnClickLoginGPGS();
    /// The island stays on the server; the device goes back to the one that it had before, or begins anew.
    void OnClickLogOutGPGS();

    bool changePlatformId = false; ///< the save belongs to another account now, and the server must hear of it

private:
    PlatformManager();
    bool IsGuest() const;
    Routine _AskServer(WASServerClient&);
    void _OfferAccount(bool hasSave);
    /// Ties the island to that account, and starts over.
    void _SyncPlatform();

    std::unique_ptr<IPlatform> _currentPlatform;
};
