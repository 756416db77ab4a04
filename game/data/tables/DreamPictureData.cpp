#include "game/data/tables/DreamPictureData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/Localization.h"

namespace CSVData {

static std::string localized(const std::string& key) { return Localization::Instance().GetLocalText(key); }

std::string DreamPictureData::GetLocalTitle() const { return localized(local_title); }
std::string DreamPictureData::GetLocalDesc() const { return localized(local_desc); }
std::string DreamPictureData::GetLocalCatName() const {
    std::string names = localized(local_catname1);
    return local_catname2.empty() ? names : names + ", " + localized(local_catname2);
}
Asset<Sprite> DreamPictureData::GetIcon() const { return ResourceManager::LoadSpriteFromAtlas(icon_atlas, icon_img); }
Asset<Sprite> DreamPictureData::GetBackImg() const { return ResourceManager::LoadSpriteFromAtlas(atlas, img_name); }

} // namespace CSVData
