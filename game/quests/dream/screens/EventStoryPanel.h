#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/PageView.h"
#include "game/Engine.h"
#include "game/data/tables/Rows.h"

class LocalFont;

/// The pages of a past event's story, to leaf through. Those that the player missed are opened for rubies.
class EventStoryPanel : public Component {
public:
    FIELDS(EventStoryPanel, eventTitleTxt, iconImg, pageTitleTxt, storyPages, page, pageTab)
    OPERATIONS(EventStoryPanel, OnClickEventStoryBottomBtn, OnClickLockOff)

    void Show(int storyId);
    void OnClickEventStoryBottomBtn(int idx);
    void OnClickLockOff();

private:
    void _FillPage(Object& slot, int index);

    Ref<LocalFont> eventTitleTxt, pageTitleTxt;
    Ref<Image> iconImg;
    Ref<PageView> storyPages;
    Ref<Object> page, pageTab; ///< the first of each
    CSVData::Rows<CSVData::EventStoryBookData> _albumDatas;
};
