#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/data/tables/Rows.h"

class LocalFont;
class PayButton;

/// The pages of a past event's story. Those that the player missed are opened for rubies.
class EventStoryPanel : public Component {
public:
    FIELDS(EventStoryPanel, eventTitleTxt, iconImg, pageTitleTxt, pageImg, lockObj, lockOffRubyBtn, pageTab)
    OPERATIONS(EventStoryPanel, OnClickLockOff)

    void Show(int storyId);
    void OnClickEventStoryBottomBtn(int idx);
    void OnClickLockOff();

private:
    Ref<LocalFont> eventTitleTxt, pageTitleTxt;
    Ref<Image> iconImg, pageImg;
    Ref<Object> lockObj, pageTab;
    Ref<PayButton> lockOffRubyBtn;
    CSVData::Rows<CSVData::EventStoryBookData> _albumDatas;
    int _pageIdx = 0;
};
