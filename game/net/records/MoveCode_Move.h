/*
 * Sends a move code and a pass with the base fields.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct MoveCode_Move : BaseRequest {
    std::string pass, move_code;

    FIELDS(MoveCode_Move, pass, move_code)
};

} // namespace WAS::Object
