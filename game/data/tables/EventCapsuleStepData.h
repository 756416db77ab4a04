#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Capsule machine.
struct EventCapsuleStepData {
    int id = 0;
    int event_id = 0;
    int step = 0;                 ///< opening number the row prices, counted from 1
    int try_fee_material = 0;     ///< main material that one opening costs when it is paid in material
    int try_fee_ruby = 0;         ///< rubies that one opening costs when it is paid in rubies
    int reward_pool_common = 0;   ///< weight of grade Common for the capsule
    int reward_pool_uncommon = 0; ///< weight of grade Uncommon
    int reward_pool_rare = 0;     ///< weight of grade Rare
    int reward_pool_epic = 0;     ///< weight of grade Epic

    FIELDS(EventCapsuleStepData, id, event_id, step, try_fee_material, try_fee_ruby, reward_pool_common,
           reward_pool_uncommon, reward_pool_rare, reward_pool_epic)
};

} // namespace CSVData
