#pragma once

#include "engine/fields/Json.h"
#include "game/Engine.h"
#include "game/net/records/BaseRequest.h"

namespace WAS {

/// One request on its way to the web server.
class WASPacket {
public:
    using Rcv_WASPacket = Callback<void(const Json&)>;
    /// Hears the reply that tells what went wrong, if there was any. False leaves the player to be told.
    using Rcv_WASErrorPacket = Callback<bool(const Json*)>;
    /// Writes the request as JSON, for the player who asks.
    using Write = std::function<std::string(const Object::BaseRequest& player)>;

    enum class ErrorType { NetworkError, HttpError, WasError };

    WASPacket(std::string server_api, Write write, Rcv_WASPacket rcv_callback, Rcv_WASErrorPacket rcv_error_callback)
        : _server_api(std::move(server_api))
        , write(std::move(write))
        , _rcv_wasPacket(std::move(rcv_callback))
        , _rcv_was_error(std::move(rcv_error_callback)) {}

    const std::string _server_api;
    const Write write;
    bool isRenewed = false; ///< it has met an expired session before

    /// Does what the reply asks for, and tells whoever has sent the request. The server may also have said nothing.
    void Rcv(const Json& reply) const;
    /// Nothing came back that can be read. What the server itself refuses is told by its reply.
    void Error(ErrorType type) const;
    /// A post was lost. True when it is worth another.
    bool DecreaseRetryCount() { return --_retryCount > 0; }

private:
    int _retryCount = 3;
    const Rcv_WASPacket _rcv_wasPacket;
    const Rcv_WASErrorPacket _rcv_was_error;
};

} // namespace WAS
