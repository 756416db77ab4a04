/*
 * Sends one tag beside the fields that say who asks.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_GetUserTag : BaseRequest {
    std::string tag;

    FIELDS(Social_GetUserTag, tag)
};

} // namespace WAS::Object
