#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_HelpFriend : BaseRequest {
    int behelped_user_idx = 0;
    int rnds = 0; ///< the friend's round

    FIELDS(Social_HelpFriend, behelped_user_idx, rnds)
};

} // namespace WAS::Object
