#pragma once

#include "server/Call.h"

#include <span>

namespace server {

enum class Who {
    Anyone, ///< only for what does no harm when it is asked twice
    Player  ///< who is logged in
};

/// Something that the game can ask.
struct Api {
    const char* name;
    engine::Json (*answer)(const Call&); ///< may give nothing
    Who who = Who::Player;
};

std::span<const Api> apis();

} // namespace server
