#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// Tells which save a player has chosen.
struct LogSwitchInfo : BaseRequest {
    std::string from_uuid, to_uuid; ///< devices
    int state = 0;                  ///< 0 the one of the server, 1 the one on the device

    FIELDS(LogSwitchInfo, from_uuid, to_uuid, state)
};

} // namespace WAS::Object
