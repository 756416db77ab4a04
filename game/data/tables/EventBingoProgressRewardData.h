#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Reward boxes along the bingo progress bar.
struct EventBingoProgressRewardData {
    int id = 0;
    int slot_Idx = 0; ///< index of the reward box
    int event_id = 0;
    int need_point = 0; ///< main material that the player must hold
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_amount = 0;
    std::string atlas; ///< atlas name of the box icon
    std::string icon;  ///< sprite name of the box icon

    engine::Asset<engine::Sprite> GetIcon() const;

    FIELDS(EventBingoProgressRewardData, id, slot_Idx, event_id, need_point, reward_type, reward_id, reward_amount,
           atlas, icon)
};

} // namespace CSVData
