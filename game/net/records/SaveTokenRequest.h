#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct SaveTokenRequest : BaseRequest {
    int token_count = 0;
    std::string journey; ///< that has brought them

    FIELDS(SaveTokenRequest, token_count, journey)
};

} // namespace WAS::Object
