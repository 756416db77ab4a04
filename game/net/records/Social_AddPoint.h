#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_AddPoint : BaseRequest {
    int point = 0;
    int rnds = 0; ///< the round of help that they belong to

    FIELDS(Social_AddPoint, point, rnds)
};

} // namespace WAS::Object
