/*
 * Loads a guide's picture by folder and name, with no atlas involved.
 */
#include "game/data/tables/GuidePopUpData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Asset<Sprite> GuidePopUpData::GetGuideImg() const {
    return ResourceManager::LoadAsset<Sprite>(guide_img_path, guide_img);
}

} // namespace CSVData
