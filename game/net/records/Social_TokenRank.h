#pragma once

#include "game/net/records/Social_UserTag.h"

namespace WAS::Object {

/// A player in the ranking of a season: `point` counts tokens, and the tag is "-1" for one without a name.
struct Social_TokenRank : Social_UserTag {
    FIELDS(Social_TokenRank)
};

} // namespace WAS::Object
