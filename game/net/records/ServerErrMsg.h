/*
 * Holds an error of the server as two texts.
 */
#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

struct ServerErrMsg {
    std::string err, msg;

    FIELDS(ServerErrMsg, err, msg)
};

} // namespace WAS::Object
