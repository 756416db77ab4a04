#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct DecoUpdate : BaseRequest {
    std::string deco_data; ///< JSON of a CloudDecoDataHelper
    int build_count = 0;   ///< decorations that stand on the island

    FIELDS(DecoUpdate, deco_data, build_count)
};

} // namespace WAS::Object
