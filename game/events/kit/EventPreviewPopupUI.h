#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class TravelerModelView;
namespace UI {
struct UIParamEventData;
}

/// The traveler that an event, a puzzle or a gift leads to. In some events a ticket can be used right here.
class EventPreviewPopupUI : public UIBase {
public:
    FIELDS(EventPreviewPopupUI, modelView, nameTxt, descTxt, vipSkillObj, vipSkillText, getButton, getIconImage,
           getNotText)
    OPERATIONS(EventPreviewPopupUI, OnClickGet)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;

private:
    void _ShowTravelerPreview(int actorId);
    void _SetGetButton(const UI::UIParamEventData& asked);
    void OnClickGet();

    Ref<TravelerModelView> modelView;
    Ref<LocalFont> nameTxt, descTxt, vipSkillText, getNotText;
    Ref<Object> vipSkillObj;
    Ref<Button> getButton;
    Ref<Image> getIconImage;
    Found<CSVData::TravelerData> _traveler;
    Found<CSVData::EventProgressRewardData> _pieces; ///< that make its ticket, where some do
    int _eventId = 0;
};
