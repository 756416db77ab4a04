#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

struct AccessoryEquipData {
    int id = 0;
    std::vector<int> equip_target; ///< the ids of the travelers who may wear the accessory

    FIELDS(AccessoryEquipData, id, equip_target)
};

} // namespace CSVData
