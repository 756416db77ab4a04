/*
 * Loads the entry's icon by sprite name from the atlas that the row names.
 */
#include "game/data/tables/DreamPictureEventStoryData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Asset<Sprite> DreamPictureEventStoryData::GetIcon() const {
    return ResourceManager::LoadSpriteFromAtlas(icon_atlas, icon_img);
}

} // namespace CSVData
