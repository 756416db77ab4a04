/*
 * Turns the localization keys and atlas names of a picture row into phrases and sprites.
 */
#include "game/data/tables/DreamPictureData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Phrase DreamPictureData::GetLocalTitle() const { return local_title; }
Phrase DreamPictureData::GetLocalDesc() const { return local_desc; }
Phrase DreamPictureData::GetLocalCatName() const {
    // Without a second key the first name stands alone; otherwise both names fill the two-name
    // phrase, in column order.
    if (local_catname2.empty()) return local_catname1;
    return Phrase("local_dreampicture_two", Phrase(local_catname1), Phrase(local_catname2));
}
Asset<Sprite> DreamPictureData::GetIcon() const { return ResourceManager::LoadSpriteFromAtlas(icon_atlas, icon_img); }
Asset<Sprite> DreamPictureData::GetBackImg() const { return ResourceManager::LoadSpriteFromAtlas(atlas, img_name); }

} // namespace CSVData
