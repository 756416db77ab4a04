#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Settings of a monopoly event, one row per event.
struct EventMonopolyData {
    int id = 0;
    int event_id = 0;
    int deco_need_material_id = 0; ///< what is collected on the board; it fills the end box and pays for the decoration
    int deco_material_one_get_count = 0; ///< amount of that material granted per pick-up
    int material_box_rate = 0;           ///< weight of a material box when a box space's kind is drawn
    int max_endbox_point = 0;            ///< amount of the collectable that opens the end box
    int acc_box_rate = 0;                ///< weight of an accessory box
    int deco_box_rate = 0;               ///< weight of a decoration box
    std::vector<int> card_pos;           ///< path positions of the event-card spaces
    std::vector<int> box_pos1;           ///< path positions of the four groups of box spaces
    std::vector<int> box_pos2;
    std::vector<int> box_pos3;
    std::vector<int> box_pos4;

    FIELDS(EventMonopolyData, id, event_id, deco_need_material_id, deco_material_one_get_count, material_box_rate,
           max_endbox_point, acc_box_rate, deco_box_rate, card_pos, box_pos1, box_pos2, box_pos3, box_pos4)
};

} // namespace CSVData
