#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

/// What the server knows of the player's money.
struct UserMoneyData_Respone {
    int user_idx = 0, umoney_idx = 0;
    int inapp_dia = 0, free_dia = 0, rainbow_coin = 0;

    FIELDS(UserMoneyData_Respone, user_idx, umoney_idx, inapp_dia, free_dia, rainbow_coin)
};

} // namespace WAS::Object
