/*
 * Fetches the unlock-notice icon through the resource manager, using the row's atlas and sprite
 * names.
 */
#include "game/data/tables/PackageUnlockData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Asset<Sprite> PackageUnlockData::Icon() const { return ResourceManager::LoadSpriteFromAtlas(icon_path, icon_name); }

} // namespace CSVData
