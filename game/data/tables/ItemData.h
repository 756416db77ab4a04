#pragma once

#include "game/data/Enumerations.h"
#include "game/data/tables/BaseItemData.h"

namespace CSVData {

/// Other items (tickets, keys, talents, random boxes and more), after the base columns.
struct ItemData : BaseItemData {
    int value_scale = 0;  ///< a multiplier, a random box's pool, seconds of boosting: as item_type says
    ItemType item_type{}; ///< kind of the item

    /// A jar says how much is in it.
    Phrase GetLocalName() const override;

    FIELDS(ItemData, value_scale, item_type)
};

} // namespace CSVData
