#pragma once

#include "engine/object/Callback.h"

#include <optional>
#include <string>

/// Signing in with an Apple ID, and with that to the authentication service that knows the player by it.
class AppleAccounts {
public:
    struct User {
        std::string id, name; ///< at the authentication service
    };
    struct Credential {
        std::string userId, identityToken, authorizationCode;
    };
    enum class CredentialState { Authorized, Revoked, NotFound, Unreadable };
    enum class Login { Full, Quick }; ///< a quick one asks nothing that it knows already

    virtual ~AppleAccounts() = default;

    virtual std::optional<User> user() const = 0;
    virtual void checkCredential(const std::string& userId, engine::Callback<void(CredentialState)> answered) = 0;
    /// None when the player declines or it fails. `nonce` comes back within the credential's token.
    virtual void login(Login kind, const std::string& nonce,
                       engine::Callback<void(const std::optional<Credential>&)> answered) = 0;
    /// `rawNonce` is the text whose digest went with the login.
    virtual void signIn(const Credential& credential, const std::string& rawNonce,
                        engine::Callback<void(const std::optional<User>&)> answered) = 0;
};
