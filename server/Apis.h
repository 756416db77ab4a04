#pragma once

#include "server/Call.h"

namespace server {

enum class Who {
    Anyone,
    Player ///< who is logged in
};

/// Something that the game can ask.
struct Api {
    const char* name;
    engine::Json (*answer)(const Call&); ///< may give nothing
    Who who = Who::Player;
};

/// None when there is none of that name.
const Api* findApi(std::string_view name);

} // namespace server
