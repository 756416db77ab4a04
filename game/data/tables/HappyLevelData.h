#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"

namespace CSVData {

/// Traveler happiness levels.
struct HappyLevelData {
    int id = 0;
    int level = 0;              ///< happiness level
    int exp_for_next_level = 0; ///< happiness points needed from this level to the next
    std::string icon_path;      ///< atlas of the level icon
    std::string icon_name;      ///< sprite of the level icon

    engine::Asset<engine::Sprite> GetIcon() const;

    FIELDS(HappyLevelData, id, level, exp_for_next_level, icon_path, icon_name)
};

} // namespace CSVData
