#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Craft recipes of the events (the recipe slots of the magic pot and of the dice-board event screens).
struct EventMagicPotCraftData {
    int id = 0;
    int event_id = 0;
    int slot_order = 0;         ///< display order of the recipe slot
    int unlock_craft_count = 0; ///< crafts the player must have completed in this event before the recipe unlocks
    int craft_max_count = 0;    ///< how often the recipe can be crafted
    CraftType craft_type{};     ///< what the recipe makes
    int result_item_id = 0;     ///< id of the result (accessory, traveler, decoration or costume id by craft_type)
    int result_item_amount = 0; ///< number of results
    int need_item_id_1 = 0;
    int need_item_amount_1 = 0;
    int need_item_id_2 = 0;
    int need_item_amount_2 = 0;
    int need_item_id_3 = 0;
    int need_item_amount_3 = 0;

    FIELDS(EventMagicPotCraftData, id, event_id, slot_order, unlock_craft_count, craft_max_count, craft_type,
           result_item_id, result_item_amount, need_item_id_1, need_item_amount_1, need_item_id_2, need_item_amount_2,
           need_item_id_3, need_item_amount_3)
};

} // namespace CSVData
