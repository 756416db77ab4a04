#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct VersionCheck : BaseRequest {
    std::string ver; ///< of the game

    FIELDS(VersionCheck, ver)
};

} // namespace WAS::Object
