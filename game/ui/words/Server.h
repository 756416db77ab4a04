#pragma once

#include "engine/object/Answer.h"
#include "game/net/WASServerClient.h"

/// Whether the server is there now. False comes when the player has read that it isn't, and at once while it is being
/// asked already: so a second tap does nothing.
[[nodiscard]] Answer<bool> serverAnswers();
/// The same as it was last known, at once.
[[nodiscard]] bool isOnlineOrTell();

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

namespace WAS {
/// Covers the screens, and answers with what the client calls back for a reply and for an error.
std::pair<WASPacket::Rcv_WASPacket, WASPacket::Rcv_WASErrorPacket> ExpectReply(const Answer<Reply>& reply,
                                                                               Refusal refusal);
} // namespace WAS

/// A request that the player waits for. One that goes on unseen is sent with the client itself.
template <class Request>
[[nodiscard]] Answer<Reply> askServer(const char* server_api, Request request, Refusal refusal = Refusal::Told) {
    Answer<Reply> reply;
    auto [replied, failed] = WAS::ExpectReply(reply, refusal);
    WASServerClient::Instance().SendWasPacket(server_api, std::move(request), replied, failed);
    return reply;
}
