#pragma once

#include "server/Call.h"

// A player plays on one device at a time: the one that has logged in last. Its session tells who asks.

namespace server {

/// What can be the matter with an account. The game reads these numbers.
enum AccountState : int64_t { Normal, TakeServerSave, Banned, Moved, Left = 6 };

/// Gives its id. The player's other device, if there is one, is out.
std::string openSession(const Call& call, int64_t player, const std::string& device);
/// Refuses all but the last session: whoever had an earlier one has not seen what was saved since. The device says too
/// little, as one that was restored from a backup has the key of the other.
std::string renewSession(const Call& call, int64_t player, const std::string& device);
void closeSession(const Call& call, int64_t player);

/// Fills in who asks, and from where. Refuses a session that is unknown or too old.
void identify(Call& call);
/// Refuses a player who was banned since the login, or has left.
void requireWelcome(const Call& call);

// A request that comes again with the same id has got lost on its way back. It must not be done twice.

/// None for a request that is new.
engine::Json earlierReply(const Call& call, const std::string& id);
void keepReply(const Call& call, const std::string& id, const engine::Json& reply);

/// An account keeps the twenty devices that it was last played on, and a device its last twenty accounts.
void forgetOldDevices(const Call& call, int64_t player, const std::string& device);

} // namespace server
