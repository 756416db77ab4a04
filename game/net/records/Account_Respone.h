#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

/// The account that the player has logged in to.
struct Account_Respone {
    uint32_t user_idx = 0;
    std::string guid;
    std::string platformuserid; ///< that leads to it from any device; "" for none

    FIELDS(Account_Respone, user_idx, guid, platformuserid)
};

} // namespace WAS::Object
