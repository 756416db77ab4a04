#pragma once

#include "server/Call.h"

// Players come, go on, and leave.

namespace server {

engine::Json checkVersion(const Call& call);
engine::Json login(const Call& call);
/// Adds the one that takes place now, if any.
void tellOfSale(const Call& call, engine::Json& reply);
engine::Json newSession(const Call& call);
engine::Json findPlatform(const Call& call);
/// Ties the account to another one with the makers of the device.
engine::Json changePlatform(const Call& call);
engine::Json withdraw(const Call& call);

} // namespace server
