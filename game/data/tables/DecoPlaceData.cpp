/*
 * Gathers the three numbered reward columns of a place level into one list.
 */
#include "game/data/tables/DecoPlaceData.h"

#include "game/Engine.h"
#include "game/rewards/Rewards.h"

namespace CSVData {

std::vector<DefsValue::RewardInfo> DecoPlaceData::ListRewardInfo() const {
    std::vector<DefsValue::RewardInfo> rewards;
    auto add = [&](DefsValue::E_RewardType type, int id, int amount) {
        // A column of type None is skipped, so the list holds zero to three rewards and an index
        // need not match the column number.
        if (type != DefsValue::E_RewardType::None) rewards.push_back(DefsFunc::CreateRewardInfo(type, id, amount));
    };
    add(reward_type_1, reward_id_1, reward_amount_1);
    add(reward_type_2, reward_id_2, reward_amount_2);
    add(reward_type_3, reward_id_3, reward_amount_3);
    return rewards;
}

} // namespace CSVData
