#pragma once

#include "game/data/Enumerations.h"
#include "game/data/tables/BaseItemData.h"

namespace CSVData {

/// Other items (tickets, keys, talents, random boxes and more), after the base columns.
struct ItemData : BaseItemData {
    int value_scale =
        0; ///< what item_type makes of it: a multiplier, a random box's pool, a talent, seconds of boosting
    ItemType item_type{}; ///< kind of the item

    FIELDS(ItemData, value_scale, item_type)
};

} // namespace CSVData
