#pragma once

#include "game/data/tables/BaseItemData.h"

namespace CSVData {

/// Materials, after the base columns.
struct MaterialData : BaseItemData {
    float boxdrop_rare_rate = 0; ///< weight in rare boxes
    std::string local_desc;
    int gain_happy_point = 0;     ///< happiness points per unit given to a traveler
    int drop_rate_by_offline = 0; ///< weight of the material in offline treasure finds
    int drop_rate_by_online = 0;  ///< weight of the material in online treasure finds
    int drop_count_min = 0;       ///< fewest units that one drop gives
    int drop_count_max = 0;       ///< most units
    int gift_cooltime = 0;        ///< seconds before it can be given to a traveler again
    int grade = 0;                ///< grade of the material
    int need_ruby = 0;            ///< rubies per unit when the material is bought for a recipe
    int inventory_show = 0;       ///< 0: the material is not listed in the inventory
    int token_id = 0;

    FIELDS(MaterialData, boxdrop_rare_rate, local_desc, gain_happy_point, drop_rate_by_offline, drop_rate_by_online,
           drop_count_min, drop_count_max, gift_cooltime, grade, need_ruby, inventory_show, token_id)
};

} // namespace CSVData
