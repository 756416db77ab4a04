#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Materials that events hand out and spend.
struct EventMaterialData {
    int id = 0;             ///< material item id
    std::string local_name; ///< localization key of the name
    std::string atlas;      ///< atlas name of the icon
    std::string icon;       ///< sprite name of the icon
    int refund_gold_scale = 0;
    int linked_event_id = 0; ///< the event that owns the material
    int main_material = 0;   ///< 1 = the owning event's main material (the currency its plays and draws cost)

    FIELDS(EventMaterialData, id, local_name, atlas, icon, refund_gold_scale, linked_event_id, main_material)
};

} // namespace CSVData
