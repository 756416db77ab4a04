#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// One decoration object.
struct DecoObjectData {
    int id = 0;
    std::string local_name;
    DecoObjectType parts{};         ///< category of the object (its inventory tab)
    DecoObjectFuncType func_type{}; ///< what it does beside looking good
    std::string assets_bundle;      ///< resource folder of the world object
    std::string prefab;             ///< name of the world object in that folder
    std::string icon_path;          ///< atlas of the icon
    std::string icon_name;          ///< sprite of the icon
    int stack_limit = 0;            ///< how many copies the player can hold
    int duplicate_gold_scale = 0;   ///< seconds of gold production paid for a copy beyond stack_limit
    float ui_scale = 0;             ///< scale of the object in the deco previewer screen
    int sort_order = 0;             ///< place in the deco inventory lists
    uint8_t showing = 0;
    int gacha_pool_rate = 0;       ///< weight of the object in deco draws
    int grade = 0;                 ///< grade 1 to 5
    int sell_price_gold_scale = 0; ///< selling price as a multiple of the gold produced per second
    int gacha_order = 0;           ///< place of the object on the drop-rate screen
    int always_on_gacha_box = 0;   ///< not 0: the object is always part of the deco random box pool

    FIELDS(DecoObjectData, id, local_name, parts, func_type, assets_bundle, prefab, icon_path, icon_name, stack_limit,
           duplicate_gold_scale, ui_scale, sort_order, showing, gacha_pool_rate, grade, sell_price_gold_scale,
           gacha_order, always_on_gacha_box)
};

} // namespace CSVData
