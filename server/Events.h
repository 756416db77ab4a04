#pragma once

#include "server/Call.h"

// Events that the makers have planned for everybody, and how far each player has come in them.

namespace server {

engine::Json getEvents(const Call& call);
engine::Json getEventProgress(const Call& call);
engine::Json updateEventProgress(const Call& call);

} // namespace server
