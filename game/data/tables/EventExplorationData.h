#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// One row per exploration event.
struct EventExplorationData {
    int id = 0;
    int event_id = 0;
    int place_group_id = 0;  ///< the group of places the event offers (EventExplorationPlaceData.place_group)
    int reward_group_id = 0; ///< the group of rewards of the event (EventExplorationRewardData.reward_group)

    FIELDS(EventExplorationData, id, event_id, place_group_id, reward_group_id)
};

} // namespace CSVData
