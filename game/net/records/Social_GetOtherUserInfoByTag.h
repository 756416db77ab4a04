/*
 * Asks for a player by tag, where OtherUserInfo asks by number.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_GetOtherUserInfoByTag : BaseRequest {
    std::string other_tag;

    FIELDS(Social_GetOtherUserInfoByTag, other_tag)
};

} // namespace WAS::Object
