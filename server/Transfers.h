#pragma once

#include "server/Call.h"

// An account goes from one device to another, by a code and a password.

namespace server {

engine::Json makeMoveCode(const Call& call);
engine::Json validateMoveCode(const Call& call);
engine::Json moveHere(const Call& call);
/// What a device asks before it forgets a player who has moved. There is nothing left to do here.
engine::Json forgetMoved(const Call& call);

} // namespace server
