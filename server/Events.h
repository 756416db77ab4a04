#pragma once

#include "server/Call.h"

// Events that the makers have planned for everybody, and how far each player has come in them.

namespace server {

engine::Json getEvents(const Call& call);
engine::Json getEventProgress(const Call& call);
engine::Json updateEventProgress(const Call& call);
engine::Json eventProgress(const Call& call, int64_t player); ///< in all that take place

} // namespace server
