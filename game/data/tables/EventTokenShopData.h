#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Token shop's picture per event.
struct EventTokenShopData {
    int id = 0;
    int event_id = 0;
    std::string img_atlas; ///< atlas name of the picture
    std::string img_name;  ///< sprite name of the picture

    FIELDS(EventTokenShopData, id, event_id, img_atlas, img_name)
};

} // namespace CSVData
