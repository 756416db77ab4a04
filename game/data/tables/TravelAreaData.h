#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/framework/localization/Phrase.h"

namespace CSVData {

/// Travel areas, opened one after another by id.
struct TravelAreaData {
    int id = 0;
    int place_id = 0;               ///< the place (TravelPlaceData) that holds the area
    std::string local_name;         ///< localization key of the area's name
    std::string local_manager_name; ///< localization key of the text shown when the area opens
    int unlock_level = 0;           ///< the area's rank in the fee and product formulas
    int traveler_count = 0;         ///< exponent of product_bonus_scale_by_tourist_count in the area's open fee
    int environment_level = 0;      ///< exponent of product_bonus_scale_by_envirionment_level in the open fee
    int gold_talent_level = 0;      ///< exponent of product_bonus_scale_by_talent_level in the open fee
    int need_duration = 0;          ///< factor of the open fee
    int product_gold_term = 0;      ///< production term of the area's gold in seconds
    int need_material_id = 0;       ///< material needed to open the area (not to upgrade it)
    int need_material_count = 0;    ///< how many of that material
    std::string icon_assets;        ///< atlas of the area's icon
    std::string icon_name;          ///< sprite of the area's icon
    DefsValue::E_RewardType reward_type_1{}; ///< first reward granted when the area opens
    int reward_amount_1 = 0;
    int reward_id_1 = 0;
    DefsValue::E_RewardType reward_type_2{};
    int reward_amount_2 = 0;
    int reward_id_2 = 0;
    DefsValue::E_RewardType reward_type_3{};
    int reward_amount_3 = 0;
    int reward_id_3 = 0;
    DefsValue::E_RewardType reward_type_4{};
    int reward_amount_4 = 0;
    int reward_id_4 = 0;
    int narration_id = 0;     ///< narration played when the area opens
    int invite_add_count = 0; ///< how many more travelers may be invited once it is open
    int happy_level = 0;      ///< exponent of happiness_bonus_scale_by_happiness_level in the open fee
    uint8_t showing = 0;

    Phrase GetLocalName() const;
    engine::Asset<engine::Sprite> GetIcon() const;

    FIELDS(TravelAreaData, id, place_id, local_name, local_manager_name, unlock_level, traveler_count,
           environment_level, gold_talent_level, need_duration, product_gold_term, need_material_id,
           need_material_count, icon_assets, icon_name, reward_type_1, reward_amount_1, reward_id_1, reward_type_2,
           reward_amount_2, reward_id_2, reward_type_3, reward_amount_3, reward_id_3, reward_type_4, reward_amount_4,
           reward_id_4, narration_id, invite_add_count, happy_level, showing)
};

} // namespace CSVData
