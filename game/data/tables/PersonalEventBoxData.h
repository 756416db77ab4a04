#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Boxes of a box set, one per way of opening.
struct PersonalEventBoxData {
    int id = 0;
    int data_id = 0;                 ///< the box set
    Event_Box_Open_Type open_type{}; ///< how the box is opened: Ads 0, Ruby 1, RainbowCoin 2
    int open_fee_count = 0;          ///< price of one opening in rubies or rainbow coins
    int common_box_rate = 0;         ///< weight of grade Common
    int uncommon_box_rate = 0;       ///< weight of grade Uncommon
    int rare_box_rate = 0;           ///< weight of grade Rare
    int epic_box_rate = 0;           ///< weight of grade Epic
    int epic_fixed_count = 0;        ///< openings after which an Epic grade is guaranteed, counted per box
    int oneday_limit = 0;            ///< openings per day of the ad box
    std::string atlas;               ///< atlas name of the box icon
    std::string box_icon;            ///< sprite name of the box icon

    FIELDS(PersonalEventBoxData, id, data_id, open_type, open_fee_count, common_box_rate, uncommon_box_rate,
           rare_box_rate, epic_box_rate, epic_fixed_count, oneday_limit, atlas, box_icon)
};

} // namespace CSVData
