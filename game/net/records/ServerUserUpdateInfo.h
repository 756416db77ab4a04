#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

/// Which ruby products the player has bought before: "y".
struct ServerUserUpdateInfo {
    int user_idx = 0;
    std::string ruby2 = "N", ruby3 = "N", ruby4 = "N", ruby5 = "N", ruby6 = "N";
    std::string package;

    /// Products that are not among these count as bought.
    bool IsPurchasedBefore(int id) const;

    FIELDS(ServerUserUpdateInfo, user_idx, ruby2, ruby3, ruby4, ruby5, ruby6, package)
};

} // namespace WAS::Object
