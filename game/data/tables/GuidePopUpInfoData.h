#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Info lines of the guides, several per info_id, shown in table order.
struct GuidePopUpInfoData {
    int info_id = 0;        ///< the group of lines (named by guide_info_id)
    std::string local_desc; ///< localization key of the line's text
    std::string atlas;      ///< atlas of the line's icon
    std::string icon;       ///< sprite of the line's icon

    FIELDS(GuidePopUpInfoData, info_id, local_desc, atlas, icon)
};

} // namespace CSVData
