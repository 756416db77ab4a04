#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Talents themselves.
struct BaseCampTalentInfo {
    int id = 0;
    DefsValue::E_BaseCampTalentType talent_type{}; ///< the talent
    std::string local_talent_name;                 ///< localization key of the name
    std::string local_talent_desc;                 ///< localization key of the description
    std::string icon_asset;                        ///< atlas of the icon
    std::string icon_name;                         ///< sprite of the icon

    FIELDS(BaseCampTalentInfo, id, talent_type, local_talent_name, local_talent_desc, icon_asset, icon_name)
};

} // namespace CSVData
