#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/framework/localization/Phrase.h"

namespace CSVData {

/// One line of a package's contents.
struct ShopProductData {
    int id = 0;
    int group_id = 0;                 ///< the package group (product_group_id of shop rows)
    E_ShopProductType product_type{}; ///< what the line grants
    bool only_show = false;           ///< true: the line is shown but not granted on purchase
    int product_id = 0;               ///< the granted thing's id (item, traveler, ticket item, deco object, music ...)
    int amount = 0;                   ///< how many
    int item_pack_id = 0;             ///< above 0: the line is shown as part of the pack with this pack_id
    std::string local_name;
    std::string local_desc;
    std::string icon_path; ///< atlas of the icon (for music lines the asset folder)
    std::string icon_name; ///< sprite or asset name of the icon

    Phrase GetName() const; ///< its own, or that of the item
    Phrase GetLocalDesc() const;
    engine::Asset<engine::Sprite> Icon() const;

    FIELDS(ShopProductData, id, group_id, product_type, only_show, product_id, amount, item_pack_id, local_name,
           local_desc, icon_path, icon_name)
};

} // namespace CSVData
