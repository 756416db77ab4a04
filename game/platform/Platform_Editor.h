/*
 * Stands in where no account exists: ids and names are empty, yet it counts as logged in and
 * logins succeed immediately.
 */
#pragma once

#include "game/platform/IPlatform.h"

/// A device without accounts.
class Platform_Editor : public IPlatform {
public:
    std::string Id() const override { return ""; }
    std::string LegacyId() const override { return ""; }
    std::string NickName() const override { return ""; }
    bool IsLogin() const override { return true; }
    void Login(Done onReturnCallback, bool) override { onReturnCallback(true); }
};
