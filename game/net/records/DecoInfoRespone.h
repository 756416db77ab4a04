/*
 * Carries a player's decorations as JsonText, beside the numbers of the record and of the user.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/JsonText.h"

namespace WAS::Object {

struct DecoInfoRespone {
    int deco_idx = 0, user_idx = 0;
    engine::JsonText deco_data; ///< a CloudDecoDataHelper

    FIELDS(DecoInfoRespone, deco_idx, user_idx, deco_data)
};

} // namespace WAS::Object
