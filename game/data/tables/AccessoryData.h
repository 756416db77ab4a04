#pragma once

#include "engine/fields/Found.h"
#include "game/data/Enumerations.h"
#include "game/data/tables/BaseItemData.h"
#include "game/data/tables/Rows.h"

namespace CSVData {

/// Accessories, after the base columns.
struct AccessoryData : BaseItemData {
    AttachPivotType parts_type{};   ///< the slot the accessory is worn in
    int equip_target_id = 0;        ///< row of AccessoryEquipData that lists who may wear it
    std::string parts_asset_bundle; ///< resource folder of the accessory's part object
    std::string prefab;             ///< the part object's name in that folder
    int sell_price_gold_scale = 0;  ///< selling one unit pays the current gold per second times this value
    int grade = 0;                  ///< grade of the accessory
    int crafting_rate = 0;          ///< weight in crafting
    int order = 0;                  ///< place in sorted accessory lists
    int visible = 0;                ///< 0: not listed in the inventory
    uint8_t showing = 0;

    /// The travelers who may wear it; -1 stands for every normal one. None when the table has no such row.
    engine::Found<const std::vector<int>> equip_target() const;
    bool IsAllNormalEquipAble() const;

    FIELDS(AccessoryData, parts_type, equip_target_id, parts_asset_bundle, prefab, sell_price_gold_scale, grade,
           crafting_rate, order, visible, showing)
};

} // namespace CSVData
