#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"

namespace CSVData {

/// Past events whose story books the collection shows.
struct DreamPictureEventStoryData {
    int id = 0;
    int event_id = 0;       ///< the event whose story book pages the entry opens
    std::string icon_atlas; ///< atlas of the entry icon
    std::string icon_img;   ///< sprite name of the entry icon
    std::string date_str;   ///< text shown as the entry's date, as written

    engine::Asset<engine::Sprite> GetIcon() const;

    FIELDS(DreamPictureEventStoryData, id, event_id, icon_atlas, icon_img, date_str)
};

} // namespace CSVData
