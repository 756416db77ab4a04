/*
 * Sends a move code without a pass, unlike MoveCode_Move.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct MoveCode_Validate : BaseRequest {
    std::string move_code;

    FIELDS(MoveCode_Validate, move_code)
};

} // namespace WAS::Object
