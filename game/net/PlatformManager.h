#pragma once

#include "game/net/IPlatform.h"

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
    bool IsLogin() const { return _currentPlatform->IsLogin(); }
    /// The player asks to sign in.
    void OnClickLoginGPGS() {}
    std::string ID() const { return _currentPlatform->Id(); }
    std::string LegacyID() const { return _currentPlatform->LegacyId(); }
    std::string NickName() const { return _currentPlatform->NickName(); }
    std::string Token() const { return _currentPlatform->Token(); }

    bool changePlatformId = false; ///< the save belongs to another account now, and the server must hear of it

private:
    PlatformManager();
    std::unique_ptr<IPlatform> _currentPlatform;
};
