#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// When a package goes on sale.
struct PackageUnlockData {
    int id = 0;
    int package_id = 0;                 ///< the shop row id of the package
    int banner_order = 0;               ///< place of the package among the lobby's package alarms
    PackageUnlockType condition_type{}; ///< the unlocking condition
    int condition_value = 0;            ///< the area, the tutorial or the event
    int condition_value2 = 0;           ///< AreaOpen: the area that ends the sale when it opens; 0: none
    int limited_period = 0;             ///< seconds the package stays on sale once unlocked
    std::string icon_path;              ///< atlas of the unlock-notice icon
    std::string icon_name;              ///< sprite of the unlock-notice icon

    engine::Asset<engine::Sprite> Icon() const;

    FIELDS(PackageUnlockData, id, package_id, banner_order, condition_type, condition_value, condition_value2,
           limited_period, icon_path, icon_name)
};

} // namespace CSVData
