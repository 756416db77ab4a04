#pragma once

#include "engine/ui/Image.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"

/// The stories that an event tells, one after another as its cards are taken: `event-album`. Each comes up once by
/// itself, and then stays to be read.
class EventAlbum : public Component {
public:
    FIELDS(EventAlbum, albumPage, storyPanel, storyTitleTxt, storyImg)
    OPERATIONS(EventAlbum, OnClickHideAlbumStory)

    /// The pages, as far as they have been opened.
    void ShowPages(int eventId);
    /// Opens what has been earned, and shows what is new.
    void Check(int eventId);
    bool HideStory(); ///< false when none was shown

private:
    void _ShowAlbumStory(const CSVData::EventStoryBookData& page);
    void _ShowNextNew();
    void OnClickHideAlbumStory() { HideStory(); }

    Ref<Object> albumPage, storyPanel; ///< the first page
    Ref<LocalFont> storyTitleTxt;
    Ref<Image> storyImg;
    CSVData::Rows<CSVData::EventStoryBookData> _readyToShow;
};
