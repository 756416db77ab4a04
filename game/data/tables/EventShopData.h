#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// What an event-package entry of the shop shows and sells.
struct EventShopData {
    int id = 0;
    int connect_value = 0; ///< the shop row's product-group value this row answers for
    int event_id = 0;
    int product_group_id = 0; ///< product group actually sold
    std::string atlas;        ///< atlas name of the product icon
    std::string product_icon; ///< sprite name of the product icon
    std::string local_name;   ///< localization key of the product name
    std::string local_desc;   ///< localization key of the product description
    std::string local_tag;    ///< localization key of the word on its button in the event

    FIELDS(EventShopData, id, connect_value, event_id, product_group_id, atlas, product_icon, local_name, local_desc,
           local_tag)
};

} // namespace CSVData
