#include "game/data/tables/TravelAreaData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/Localization.h"

namespace CSVData {

std::string TravelAreaData::GetLocalName() const { return Localization::Instance().GetLocalText(local_name); }
Asset<Sprite> TravelAreaData::GetIcon() const { return ResourceManager::LoadSpriteFromAtlas(icon_assets, icon_name); }

} // namespace CSVData
