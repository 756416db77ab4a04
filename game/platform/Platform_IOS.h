#pragma once

#include "game/platform/IPlatform.h"

/// The Apple ID of a player who has signed in with it, or else the account of the device's game services. What phone
/// code sets as the platform on Apple's devices.
class Platform_IOS : public IPlatform {
public:
    std::string Id() const override;
    std::string LegacyId() const override;
    std::string NickName() const override;
    std::string Token() const override;
    bool IsLogin() const override; ///< to the game services
    void Login(Done onReturnCallback, bool force) override;
    void Save(Done) override {} ///< it keeps no saved games
};
