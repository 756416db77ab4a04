#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Pack_id (int), icon_path (string, atlas), icon_name (string, sprite): the single icon shown for a pack of
/// lines.
struct ShopProductPackData {
    int pack_id = 0;
    std::string icon_path; ///< atlas
    std::string icon_name; ///< sprite

    FIELDS(ShopProductPackData, pack_id, icon_path, icon_name)
};

} // namespace CSVData
