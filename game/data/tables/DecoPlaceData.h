#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"
#include "game/data/RewardInfo.h"

#include <vector>

namespace CSVData {

/// One expansion level of the deco island.
struct DecoPlaceData {
    int id = 0; ///< place level
    std::string local_name;
    double open_fee = 0;       ///< hearts paid to open the place
    std::string assets_bundle; ///< resource folder of the place object
    std::string prefab;        ///< name of the place object
    std::string island_prefab; ///< name of the island object, loaded from the folder (path) of the chosen theme
    std::string icon_path;     ///< atlas of the icon
    std::string icon_name;     ///< sprite of the icon
    int invite_slot_max = 0;   ///< invite slots of the place, shown on the expansion screen
    int extend_deco_max = 0;   ///< build limit the place adds, shown on the expansion screen
    DefsValue::E_RewardType reward_type_1{}; ///< up to three rewards for opening it
    int reward_amount_1 = 0;
    int reward_id_1 = 0;
    DefsValue::E_RewardType reward_type_2{};
    int reward_amount_2 = 0;
    int reward_id_2 = 0;
    DefsValue::E_RewardType reward_type_3{};
    int reward_amount_3 = 0;
    int reward_id_3 = 0;

    std::vector<DefsValue::RewardInfo> ListRewardInfo() const;

    FIELDS(DecoPlaceData, id, local_name, open_fee, assets_bundle, prefab, island_prefab, icon_path, icon_name,
           invite_slot_max, extend_deco_max, reward_type_1, reward_amount_1, reward_id_1, reward_type_2,
           reward_amount_2, reward_id_2, reward_type_3, reward_amount_3, reward_id_3)
};

} // namespace CSVData
