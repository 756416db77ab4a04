#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"
#include "game/framework/localization/Phrase.h"

namespace CSVData {

/// Materials that events hand out and spend.
struct EventMaterialData {
    int id = 0;
    std::string local_name;
    std::string atlas;         ///< atlas name of the icon
    std::string icon;          ///< sprite name of the icon
    int refund_gold_scale = 0; ///< seconds of gold production paid for each unit left over after the event
    int linked_event_id = 0;   ///< the event that owns the material
    int main_material = 0;     ///< 1 = the owning event's main material (the currency its plays and draws cost)

    engine::Asset<engine::Sprite> Icon() const;
    Phrase GetLocalName() const;

    FIELDS(EventMaterialData, id, local_name, atlas, icon, refund_gold_scale, linked_event_id, main_material)
};

} // namespace CSVData
