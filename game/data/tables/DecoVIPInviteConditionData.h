#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Private decorations of VIP travelers.
struct DecoVIPInviteConditionData {
    int id = 0;
    int deco_id = 0;            ///< the private deco object
    int linked_traveler_id = 0; ///< the VIP traveler it belongs to

    FIELDS(DecoVIPInviteConditionData, id, deco_id, linked_traveler_id)
};

} // namespace CSVData
