/*
 * Returns a player's saved data as JsonText, beside the ids that it belongs to.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/JsonText.h"

namespace WAS::Object {

struct UserGetInfo_Respone {
    int user_idx = 0;
    std::string guid, platformuserid;
    engine::JsonText udata; ///< a CloudDataHelper

    FIELDS(UserGetInfo_Respone, user_idx, guid, platformuserid, udata)
};

} // namespace WAS::Object
