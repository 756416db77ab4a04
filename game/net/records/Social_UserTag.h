#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

/// From this number on they are no players, but the game's own neighbours.
inline constexpr int firstNeighbour = 1'000'000'000;

/// A player, as others know him. Below 0, `tag_idx` tells that he has left.
struct Social_UserTag {
    int tag_idx = 0, user_idx = 0;
    std::string login_date, tag, name;
    int img_id = 0, local = 0;
    std::string ver;
    int point = 0, season = 0;
    int ranking_point = 0; ///< of the last season
    int last_rnds = 0;     ///< the last round for which there were points

    FIELDS(Social_UserTag, tag_idx, user_idx, login_date, tag, name, img_id, local, ver, point, season, ranking_point,
           last_rnds)
};

} // namespace WAS::Object
