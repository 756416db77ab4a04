#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"
#include "game/framework/localization/Phrase.h"

namespace CSVData {

/// Album pages of a magic-pot event, read again later from the dream-picture screen.
struct EventStoryBookData {
    int id = 0;
    int event_id = 0;
    std::string local_title; ///< localization key of the page title (GetLocalTitle)
    std::string atlas;       ///< atlas name of the page picture
    std::string img_name;    ///< sprite name of the page picture
    int condition_value = 0; ///< event deco points at which the page opens by itself
    int open_ruby = 0;       ///< rubies that open a still-closed page from the dream-picture screen

    Phrase GetLocalTitle() const;
    engine::Asset<engine::Sprite> GetAlbumImg() const;

    FIELDS(EventStoryBookData, id, event_id, local_title, atlas, img_name, condition_value, open_ruby)
};

} // namespace CSVData
