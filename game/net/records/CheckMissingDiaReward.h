#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// Asks which of these packages were paid for.
struct CheckMissingDiaReward : BaseRequest {
    std::vector<int> shop_ids;
    int subscribe = 0;
    std::string ver;

    FIELDS(CheckMissingDiaReward, shop_ids, subscribe, ver)
};

} // namespace WAS::Object
