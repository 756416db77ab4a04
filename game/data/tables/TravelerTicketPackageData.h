#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Shop package that sells a traveler's ticket.
struct TravelerTicketPackageData {
    int id = 0;
    int invite_fee_value = 0; ///< the ticket id, as in the traveler column invite_fee_value
    int package_id = 0;       ///< the shop package
    uint8_t showing = 0;

    FIELDS(TravelerTicketPackageData, id, invite_fee_value, package_id, showing)
};

} // namespace CSVData
