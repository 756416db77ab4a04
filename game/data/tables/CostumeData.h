#pragma once

#include "game/data/Enumerations.h"
#include "game/data/tables/BaseItemData.h"

namespace CSVData {

/// Costumes, after the base columns.
struct CostumeData : BaseItemData {
    CostumeGradeType grade{};             ///< grade of the costume
    int traveler_id = 0;                  ///< the traveler who wears it
    int head_equip_id = 0;                ///< accessory for the head slot; 0 takes off what is there, -1 leaves it
    int neck_equip_id = 0;                ///< the same for the neck slot
    int back_equip_id = 0;                ///< the same for the back slot
    int eye_equip_id = 0;                 ///< the same for the eye slot
    int custom_equip_id = 0;              ///< the same for the custom slot
    std::string linked_assets_bundle;     ///< resource folder of the traveler's world object in this costume
    std::string linked_prefab;            ///< that object's name
    std::string equip_view_assets_bundle; ///< resource folder of the model shown in screens
    std::string equip_view_prefab;        ///< that model's name
    std::string equip_view_motion;
    uint8_t showing = 0;

    FIELDS(CostumeData, grade, traveler_id, head_equip_id, neck_equip_id, back_equip_id, eye_equip_id, custom_equip_id,
           linked_assets_bundle, linked_prefab, equip_view_assets_bundle, equip_view_prefab, equip_view_motion, showing)
};

} // namespace CSVData
