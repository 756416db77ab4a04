#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// Asks for a player by number.
struct OtherUserInfo : BaseRequest {
    int other_idx = 0;

    FIELDS(OtherUserInfo, other_idx)
};

} // namespace WAS::Object
