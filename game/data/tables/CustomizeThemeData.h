#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Island theme.
struct CustomizeThemeData {
    int id = 0;
    std::string local_name;
    std::string path; ///< resource folder of the theme's island objects
    std::string icon_path;
    std::string icon_name;
    E_ThemePurchaseType purchase_type{}; ///< Ruby 0, Event 1, InApp 2
    int purchase_value = 0;              ///< the ruby price for Ruby
    uint8_t showing = 0;

    FIELDS(CustomizeThemeData, id, local_name, path, icon_path, icon_name, purchase_type, purchase_value, showing)
};

} // namespace CSVData
