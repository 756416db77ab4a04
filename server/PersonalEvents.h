#pragma once

#include "server/Call.h"

// Puzzle events, which each player begins and ends for himself.

namespace server {

engine::Json getPersonalEvents(const Call& call);
engine::Json getOpenPersonalEvents(const Call& call);
engine::Json getPersonalEvent(const Call& call);
engine::Json openPersonalEvent(const Call& call);
engine::Json reopenPersonalEvent(const Call& call);
/// Goes on with one, or ends it: the record says which.
engine::Json updatePersonalEvent(const Call& call);

} // namespace server
