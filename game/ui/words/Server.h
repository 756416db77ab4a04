#pragma once

#include "game/net/WASServerClient.h"

/// Whether the server is there now. False comes when the player has read that it isn't, and at once while it is being
/// asked already: so a second tap does nothing.
[[nodiscard]] Answer<bool> serverAnswers();
/// The same as it was last known, at once.
[[nodiscard]] bool isOnlineOrTell();

/// A request that the player waits for, under a cover.
template <class Request>
[[nodiscard]] Answer<Reply> askServer(const char* server_api, Request request, Refusal refusal = Refusal::Told) {
    return fetch(server_api, std::move(request), refusal, Urgency::Awaited);
}
