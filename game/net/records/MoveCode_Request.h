/*
 * Sends a pass, and no move code, with the base fields.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct MoveCode_Request : BaseRequest {
    std::string pass;

    FIELDS(MoveCode_Request, pass)
};

} // namespace WAS::Object
