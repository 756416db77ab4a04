#pragma once

#include "game/state/records/DailyRecords.h"

namespace WAS::Object {

/// What travelers have asked of the player today.
struct Daily_GetRespone {
    int daily_quest_idx = 0, user_idx = 0;
    DataObject::LocalDailyRequestQuestList dq_data;

    FIELDS(Daily_GetRespone, daily_quest_idx, user_idx, dq_data)
};

} // namespace WAS::Object
