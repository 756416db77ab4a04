/*
 * Carries the answer to an update as a single text.
 */
#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

struct UserUpdate_Respone {
    std::string update;

    FIELDS(UserUpdate_Respone, update)
};

} // namespace WAS::Object
