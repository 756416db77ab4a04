#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// How much of a running event's material ordinary play grants.
struct EventPlayGetMaterialData {
    int id = 0;
    int event_id = 0;
    Event_Play_Reward_Type type{}; ///< the play that grants it
    int amount_min = 0;            ///< least amount
    int amount_max = 0;            ///< greatest amount

    FIELDS(EventPlayGetMaterialData, id, event_id, type, amount_min, amount_max)
};

} // namespace CSVData
