#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// Tells where the player got something, and what was paid.
struct LogGetItem : BaseRequest {
    int where = 0; ///< E_GetItemRoute, 9999 for what should not happen
    int item_type = 0, item_id = 0, item_count = 0;
    std::string item_countstr;
    std::string use_items; ///< JSON of a LogUseItemDataList
    std::string seq_key;   ///< the same for all that came at once

    FIELDS(LogGetItem, where, item_type, item_id, item_count, item_countstr, use_items, seq_key)
};

} // namespace WAS::Object
