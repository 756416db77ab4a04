#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// Tells what a subscription has brought.
struct ShopSubItem : BaseRequest {
    int item_type = 0, item_id = 0, count = 0, num_times = 0;

    FIELDS(ShopSubItem, item_type, item_id, count, num_times)
};

} // namespace WAS::Object
