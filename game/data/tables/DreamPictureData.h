#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"
#include "game/framework/localization/Phrase.h"

namespace CSVData {

/// Pictures of the collection.
struct DreamPictureData {
    static constexpr int pieces = 10; ///< of each

    int id = 0;
    std::string local_title;
    std::string local_desc;
    std::string local_catname1; ///< localization key of the name of the first character shown
    std::string local_catname2; ///< localization key of the name of a second character shown
    std::string atlas;          ///< atlas of the picture
    std::string img_name;       ///< its sprite
    std::string icon_atlas;     ///< atlas of the picture icon
    std::string icon_img;       ///< sprite name of the picture icon
    int16_t showing = 0;

    Phrase GetLocalTitle() const;
    Phrase GetLocalDesc() const;
    Phrase GetLocalCatName() const; ///< of all who are in the picture
    engine::Asset<engine::Sprite> GetIcon() const;
    engine::Asset<engine::Sprite> GetBackImg() const;

    FIELDS(DreamPictureData, id, local_title, local_desc, local_catname1, local_catname2, atlas, img_name, icon_atlas,
           icon_img, showing)
};

} // namespace CSVData
