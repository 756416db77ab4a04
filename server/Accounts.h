#pragma once

#include "server/Call.h"

// Players come, go on, and leave.

namespace server {

engine::Json checkVersion(const Call& call);
engine::Json login(const Call& call);
engine::Json renewSession(const Call& call);
engine::Json findPlatform(const Call& call);
engine::Json withdraw(const Call& call);

} // namespace server
