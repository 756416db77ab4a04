#pragma once

#include "engine/object/Callback.h"

#include <string>

/// The player's account on one kind of device. Ids and names are "" while nobody is signed in.
class IPlatform {
public:
    using Done = engine::Callback<void(bool)>;
    virtual ~IPlatform() = default;

    /// What game services say when they have no real id.
    static bool IsPlaceholder(const std::string& id) {
        return id == "Unavailable Player Identification" || id == "UnknownID";
    }

    virtual std::string Id() const = 0;
    virtual std::string LegacyId() const = 0; ///< by which earlier versions knew the same account
    virtual std::string NickName() const = 0;
    /// Proves to our server that the player is signed in: `Id` is its SHA-256 in hexadecimal digits. Nobody else may
    /// see it.
    virtual std::string Token() const { return ""; }
    virtual bool IsLogin() const = 0;
    virtual void Init() {}
    /// `force` asks a player again who chose to play as a guest.
    virtual void Login(Done onReturnCallback, bool force) = 0;
    virtual void Logout(Done onReturnCallback) { onReturnCallback(true); }

    // The saved game that the account keeps
    virtual void Save(Done onReturnCallback) { onReturnCallback(true); }
    virtual void Load(Done onReturnCallback) { onReturnCallback(true); }
};
