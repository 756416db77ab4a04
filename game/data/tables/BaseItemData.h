#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"
#include "game/framework/localization/Phrase.h"

namespace CSVData {

/// Common base of the item rows (materials, accessories, other items, costumes and deco recipes).
struct BaseItemData {
    int id = 0; ///< item id, in the range of its kind
    std::string local_name;
    std::string icon_path;       ///< atlas of the icon
    std::string icon_name;       ///< sprite of the icon
    float boxdrop_rate = 0;      ///< weight of the item in random boxes
    int event_check = 0;         ///< passed to the item's event-drop notice
    int gacha_order = 0;         ///< place of the item on the drop-rate screen
    int always_on_gacha_box = 0; ///< not 0: the item is always in the random box's list

    virtual ~BaseItemData() = default;
    virtual Phrase GetLocalName() const;
    virtual engine::Asset<engine::Sprite> GetIcon() const;
    virtual std::string GetIconPath() const { return icon_path; }
    virtual std::string GetIconName() const { return icon_name; }

    FIELDS(BaseItemData, id, local_name, icon_path, icon_name, boxdrop_rate, event_check, gacha_order,
           always_on_gacha_box)
};

} // namespace CSVData
