#include "game/data/tables/EventStoryBookData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/Localization.h"

namespace CSVData {

std::string EventStoryBookData::GetLocalTitle() const { return Localization::Instance().GetLocalText(local_title); }
Asset<Sprite> EventStoryBookData::GetAlbumImg() const { return ResourceManager::LoadSpriteFromAtlas(atlas, img_name); }

} // namespace CSVData
