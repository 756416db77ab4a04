#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct NewSession : BaseRequest {
    std::string device_key; ///< which has logged in before

    FIELDS(NewSession, device_key)
};

} // namespace WAS::Object
