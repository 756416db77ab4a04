#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Decorations a completed decoration event grants.
struct PersonalEventDecoData {
    int group_id = 0;      ///< the decoration group
    int deco_id = 0;       ///< decoration object id
    int reward_amount = 0; ///< amount column of the row

    FIELDS(PersonalEventDecoData, group_id, deco_id, reward_amount)
};

} // namespace CSVData
