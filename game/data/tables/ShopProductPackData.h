#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"

namespace CSVData {

/// The single icon that stands for several lines of a package.
struct ShopProductPackData {
    int pack_id = 0;
    std::string icon_path; ///< atlas
    std::string icon_name; ///< sprite

    engine::Asset<engine::Sprite> Icon() const;

    FIELDS(ShopProductPackData, pack_id, icon_path, icon_name)
};

} // namespace CSVData
