#pragma once

#include "game/platform/IPlatform.h"

/// The account of the device's game services. A player who declines to sign in there is a guest from then on.
class Platform_AOS : public IPlatform {
public:
    std::string Id() const override;
    std::string LegacyId() const override;
    std::string NickName() const override;
    std::string Token() const override;
    bool IsLogin() const override;
    void Init() override;
    void Login(Done onReturnCallback, bool force) override;
    // Both do nothing while nobody is signed in.
    void Save(Done onReturnCallback) override;
    void Load(Done onReturnCallback) override;
};
