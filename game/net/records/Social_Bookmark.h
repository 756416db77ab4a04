/*
 * Names the player to bookmark by number, not by tag.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_Bookmark : BaseRequest {
    int bookmark_user_idx = 0;

    FIELDS(Social_Bookmark, bookmark_user_idx)
};

} // namespace WAS::Object
