/*
 * Turns an area row's text key into a phrase and its atlas and sprite names into an icon.
 */
#include "game/data/tables/TravelAreaData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Phrase TravelAreaData::GetLocalName() const { return local_name; }
Asset<Sprite> TravelAreaData::GetIcon() const { return ResourceManager::LoadSpriteFromAtlas(icon_assets, icon_name); }

} // namespace CSVData
