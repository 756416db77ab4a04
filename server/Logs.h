#pragma once

#include "server/Call.h"

// What helps the makers when a player misses something.

namespace server {

engine::Json logItem(const Call& call);
engine::Json logSubscription(const Call& call); ///< what the game has handed over for it
engine::Json logAd(const Call& call);
engine::Json logSwitch(const Call& call);

} // namespace server
