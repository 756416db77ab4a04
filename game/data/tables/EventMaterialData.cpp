#include "game/data/tables/EventMaterialData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/Localization.h"

namespace CSVData {

Asset<Sprite> EventMaterialData::Icon() const { return ResourceManager::LoadSpriteFromAtlas(atlas, icon); }
std::string EventMaterialData::GetLocalName() const { return Localization::Instance().GetLocalText(local_name); }

} // namespace CSVData
