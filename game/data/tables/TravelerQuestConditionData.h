#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// What a request asks and what it gives.
struct TravelerQuestConditionData {
    int id = 0;                             ///< condition id (saved with the running request)
    int slot_id = 0;                        ///< the slot whose requests may use the row
    int select_rate = 0;                    ///< weight within the slot; 0 if only saves still have it
    std::string local_condition;            ///< localization key of the request text
    E_TravelerQuestType need_item_type_1{}; ///< up to three needs
    int need_item_id_1 = 0;
    int need_item_amount_1 = 0; ///< GoldScale, HeartScale: seconds of gold production, times the base heart product
    E_TravelerQuestType need_item_type_2{};
    int need_item_id_2 = 0;
    int need_item_amount_2 = 0;
    E_TravelerQuestType need_item_type_3{};
    int need_item_id_3 = 0;
    int need_item_amount_3 = 0;
    E_TravelerQuestRewardType reward_item_type{};
    int reward_item_id = 0;
    int reward_item_amount = 0;

    FIELDS(TravelerQuestConditionData, id, slot_id, select_rate, local_condition, need_item_type_1, need_item_id_1,
           need_item_amount_1, need_item_type_2, need_item_id_2, need_item_amount_2, need_item_type_3, need_item_id_3,
           need_item_amount_3, reward_item_type, reward_item_id, reward_item_amount)
};

} // namespace CSVData
