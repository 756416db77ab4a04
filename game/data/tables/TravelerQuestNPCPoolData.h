#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Which travelers make requests in which slot.
struct TravelerQuestNPCPoolData {
    int id = 0;
    int slot_id = 0;            ///< the request slot
    int selectRate = 0;         ///< weight column of the row
    int target_traveler_id = 0; ///< a special traveler who can make the slot's requests

    FIELDS(TravelerQuestNPCPoolData, id, slot_id, selectRate, target_traveler_id)
};

} // namespace CSVData
