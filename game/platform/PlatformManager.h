#pragma once

#include "game/platform/IPlatform.h"

#include <memory>

/// The player's account with the makers of the device.
class PlatformManager {
public:
    static PlatformManager& Instance();
    /// A phone's own code, and tests, give theirs.
    void SetPlatform(std::unique_ptr<IPlatform> platform) { _currentPlatform = std::move(platform); }

    void Init() { _currentPlatform->Init(); }
    void Login(IPlatform::Done onReturnCallback, bool force) {
        _currentPlatform->Login(std::move(onReturnCallback), force);
    }
    void Logout(IPlatform::Done onReturnCallback) { _currentPlatform->Logout(std::move(onReturnCallback)); }
    bool IsLogin() const { return _currentPlatform->IsLogin(); }
    void Save(IPlatform::Done onReturnCallback) { _currentPlatform->Save(std::move(onReturnCallback)); }
    void Load(IPlatform::Done onReturnCallback) { _currentPlatform->Load(std::move(onReturnCallback)); }
    std::string ID() const { return _currentPlatform->Id(); }
    std::string LegacyID() const { return _currentPlatform->LegacyId(); }
    std::string NickName() const { return _currentPlatform->NickName(); }
    std::string Token() const { return _currentPlatform->Token(); }

    /// Ties the save to the account, or goes over to the save that the account has already.
    void OnClickLoginGPGS();
    /// The save stays on the server; the device begins anew.
    void OnClickLogOutGPGS();

    bool changePlatformId = false; ///< the save belongs to another account now, and the server must hear of it

private:
    PlatformManager();
    void _AskServer();
    void _OfferAccount(bool hasSave);
    /// Ties the save to that account, and starts over.
    void _SyncPlatform();

    std::unique_ptr<IPlatform> _currentPlatform;
};
