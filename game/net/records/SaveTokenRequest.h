#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct SaveTokenRequest : BaseRequest {
    int token_count = 0;

    FIELDS(SaveTokenRequest, token_count)
};

} // namespace WAS::Object
