#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// Tells what the last update has brought, and of the event that goes with it.
class UpdateNoticePopupUI : public UIBase {
public:
    FIELDS(UpdateNoticePopupUI, eventObj, eventMainTitleTxt, eventPeriodTxt, eventContentTxt, updateTitleTxt,
           originContentLine)
    OPERATIONS(UpdateNoticePopupUI, OnClickDetailPage)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnClickDetailPage();

private:
    void _SetUpdateData();

    Ref<Object> eventObj, originContentLine;
    Ref<LocalFont> eventMainTitleTxt, eventPeriodTxt, eventContentTxt, updateTitleTxt;
};
