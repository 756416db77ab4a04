/*
 * Sends the name that the player changes to, together with a language.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_ChangeName : BaseRequest {
    std::string name;
    int local = 0; ///< the language

    FIELDS(Social_ChangeName, name, local)
};

} // namespace WAS::Object
