/*
 * Swaps a pass step's rainbow coins for rubies when no personal event is being played.
 */
#include "game/data/tables/MiniGamePassRewardData.h"

#include "game/Engine.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/MiniGameConstantData.h"
#include "game/state/LocalUserInfo.h"

namespace CSVData {

DefsValue::E_RewardType MiniGamePassRewardData::Reward_Type() {
    if (reward_type == DefsValue::E_RewardType::RainbowCoin && !LocalUserInfo::Instance()->IsAnyPersonalEventPlay()) {
        // The row itself is rewritten, so later calls don't multiply again. Read reward_amount
        // after this call: at rate 10, 3 coins become 30 rubies.
        reward_type = DefsValue::E_RewardType::Ruby;
        reward_amount *= CSVDataManager::Instance().MiniGameConstantData().minigame_rainbow_coin_to_ruby_rate;
    }
    return reward_type;
}

} // namespace CSVData
