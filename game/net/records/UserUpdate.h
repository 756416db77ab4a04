#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct UserUpdate : BaseRequest {
    std::string udata; ///< JSON of a CloudDataHelper
    int inapp_dia = 0, free_dia = 0, rainbow_coin = 0;

    FIELDS(UserUpdate, udata, inapp_dia, free_dia, rainbow_coin)
};

} // namespace WAS::Object
