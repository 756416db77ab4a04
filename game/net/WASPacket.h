#pragma once

#include "engine/fields/Json.h"
#include "engine/object/Hold.h"
#include "game/Engine.h"
#include "game/net/records/BaseRequest.h"

/// What came of a request. True when the server has done what was asked.
struct Reply {
    Json json; ///< none when nothing came back
    bool isGood = false;

    explicit operator bool() const { return isGood; }
    const Json& operator[](std::string_view name) const { return json[name]; }
    int error() const { return int(json["err"].integer()); } ///< with which the server refused; 0 when it said nothing
};

/// Whether the player is told of a request that fails, or the caller has words of its own for that.
enum class Refusal { Told, Untold };

/// Who waits for an answer. What is more urgent goes first, the rest in its order.
enum class Urgency {
    Log,     ///< nobody; it is sent once, and may get lost
    Unseen,  ///< the game
    Awaited, ///< the player, under a cover
    Session  ///< all others
};

namespace WAS {

/// One request on its way to the web server.
class WASPacket {
public:
    /// False leaves the player to be told what went wrong.
    using Answered = Callback<bool(const Reply&)>;
    /// Writes the request as JSON, for the player who asks.
    using Write = std::function<std::string(const Object::BaseRequest& player)>;

    enum class ErrorType { NetworkError, HttpError, WasError };

    WASPacket(std::string server_api, Write write, Answered answered, Urgency urgency);

    const std::string _server_api;
    const Write write;
    const Urgency urgency;
    bool isRenewed = false; ///< it has met an expired session before

    /// Does what the reply asks for, and tells whoever has sent the request. The server may also have said nothing.
    void Rcv(const Json& reply);
    /// Ends a request that got no answer that can be read. What the server itself refuses is told by its reply.
    void Error(ErrorType type);
    /// A post was lost. True when it is worth another.
    bool DecreaseRetryCount() { return --_retryCount > 0; }

private:
    /// False when the player has yet to be told.
    bool _Answer(const Reply& reply);

    Hold _cover; ///< over the screens of a player who waits for it
    int _retryCount;
    const Answered _answered;
};

} // namespace WAS
