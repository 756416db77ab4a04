/*
 * Builds a material's icon and display name on request from the text columns of its row.
 */
#include "game/data/tables/EventMaterialData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Asset<Sprite> EventMaterialData::Icon() const { return ResourceManager::LoadSpriteFromAtlas(atlas, icon); }
Phrase EventMaterialData::GetLocalName() const { return local_name; }

} // namespace CSVData
