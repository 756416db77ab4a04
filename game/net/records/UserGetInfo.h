/*
 * Adds no field of its own to those that say who asks.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct UserGetInfo : BaseRequest {
    FIELDS(UserGetInfo)
};

} // namespace WAS::Object
