#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Heart production tiers.
struct HeartProductData {
    int id = 0;
    int unlock_traveler_count = 0; ///< travelers needed for the tier
    int product_term = 0;          ///< seconds per heart production
    int product_success_rate = 0;  ///< chance in percent that a production yields a heart

    FIELDS(HeartProductData, id, unlock_traveler_count, product_term, product_success_rate)
};

} // namespace CSVData
