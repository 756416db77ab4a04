#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// What the token shop sells for tokens.
struct EventTokenShopRewardData {
    int id = 0;
    int event_id = 0;
    int order = 0;
    std::string local_unlock_cond;                  ///< localization key of the unlock condition text
    DefsValue::E_UnlockCondType unlock_cond_type{}; ///< None 0, MissionClear 1, RewardComplete 2, ExplorationComplete 3
    int unlock_cond_subtype = 0; ///< the mission, shop reward or exploration place that is counted; 0: all
    int unlock_cond_value = 0;   ///< count needed: the entry stays locked while the count is below it
    int trade_limit = 0;         ///< how often the entry can be bought
    int trade_fee = 0;           ///< tokens per purchase
    DefsValue::E_RewardType reward_type{};
    int reward_id = 0;
    int reward_value = 0;

    FIELDS(EventTokenShopRewardData, id, event_id, order, local_unlock_cond, unlock_cond_type, unlock_cond_subtype,
           unlock_cond_value, trade_limit, trade_fee, reward_type, reward_id, reward_value)
};

} // namespace CSVData
