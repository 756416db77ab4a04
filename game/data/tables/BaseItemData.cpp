#include "game/data/tables/BaseItemData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/Localization.h"

namespace CSVData {

std::string BaseItemData::GetLocalName() const { return Localization::Instance().GetLocalText(local_name); }
Asset<Sprite> BaseItemData::GetIcon() const { return ResourceManager::LoadSpriteFromAtlas(icon_path, icon_name); }

} // namespace CSVData
