#pragma once

#include "engine/object/Callback.h"

#include <optional>
#include <string>

/// Signing in with an Apple ID, and with that to the authentication service that knows the player by it.
class AppleAccounts {
public:
    struct User {
        std::string id, name; ///< at the authentication service
        std::string token;    ///< proves the id to our server, see IPlatform; nobody else may see it
    };
    struct Credential {
        std::string userId, identityToken, authorizationCode;
    };
    enum class CredentialState { Authorized, Revoked, NotFound, Transferred, Unreadable };
    enum class SignIn { Done, NotStarted, Cancelled, Failed };
    enum class Login { Full, Quick }; ///< a quick one asks nothing that it knows already

    virtual ~AppleAccounts() = default;

    virtual std::optional<User> user() const = 0;
    /// Is told whenever that changes, and once when the service knows it.
    virtual void watchUser(engine::Callback<void()> changed) = 0;
    /// `error` says why it is unreadable.
    virtual void checkCredential(const std::string& userId,
                                 engine::Callback<void(CredentialState, const std::string& error)> answered) = 0;
    /// None, and why, when the player declines or it fails. `nonce` comes back within the credential's token.
    virtual void login(Login kind, const std::string& nonce,
                       engine::Callback<void(const std::optional<Credential>&, const std::string& error)> answered) = 0;
    /// `rawNonce` is the text whose digest went with the login. Once it is done there is a user.
    virtual void signIn(const Credential& credential, const std::string& rawNonce,
                        engine::Callback<void(SignIn)> answered) = 0;
};
