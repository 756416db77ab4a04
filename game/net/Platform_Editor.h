#pragma once

#include "game/net/IPlatform.h"

/// A computer, on which nobody has such an account.
class Platform_Editor : public IPlatform {
public:
    std::string Id() const override { return ""; }
    std::string LegacyId() const override { return ""; }
    std::string NickName() const override { return ""; }
    bool IsLogin() const override { return true; }
    void Init() override {}
    void Login(Done onReturnCallback, bool) override { onReturnCallback(true); }
};
