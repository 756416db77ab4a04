/*
 * Fetches a happiness level's icon; icon_path serves as the atlas name here.
 */
#include "game/data/tables/HappyLevelData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Asset<Sprite> HappyLevelData::GetIcon() const { return ResourceManager::LoadSpriteFromAtlas(icon_path, icon_name); }

} // namespace CSVData
