/*
 * Fetches the pack's icon through the resource manager, using the row's atlas and sprite names.
 */
#include "game/data/tables/ShopProductPackData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Asset<Sprite> ShopProductPackData::Icon() const { return ResourceManager::LoadSpriteFromAtlas(icon_path, icon_name); }

} // namespace CSVData
