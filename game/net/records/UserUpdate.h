#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// What else of the island has changed.
struct IslandPart {
    std::string api;     ///< that would take it alone
    std::string request; ///< for that, as JSON

    bool operator==(const IslandPart&) const = default;

    FIELDS(IslandPart, api, request)
};

struct UserUpdate : BaseRequest {
    std::string udata; ///< JSON of a CloudDataHelper
    int inapp_dia = 0, free_dia = 0, rainbow_coin = 0;
    std::vector<IslandPart> parts;
    bool leads = false; ///< the server has parts of another copy, which is given up

    FIELDS(UserUpdate, udata, inapp_dia, free_dia, rainbow_coin, parts, leads)
};

} // namespace WAS::Object
