/*
 * Gives the base reward row a distinct type without adding any fields.
 */
#pragma once

#include "game/data/tables/EventGameBoardBaseRewardData.h"

namespace CSVData {

struct EventGameBoardRandomRewardData : EventGameBoardBaseRewardData {
    FIELDS(EventGameBoardRandomRewardData)
};

} // namespace CSVData
