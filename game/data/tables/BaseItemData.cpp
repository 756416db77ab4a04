/*
 * Turns an item row's text columns into its name phrase and icon sprite, keeping neither in the
 * row.
 */
#include "game/data/tables/BaseItemData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Phrase BaseItemData::GetLocalName() const { return local_name; }
Asset<Sprite> BaseItemData::GetIcon() const { return ResourceManager::LoadSpriteFromAtlas(icon_path, icon_name); }

} // namespace CSVData
