#pragma once

#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/ui/UIBase.h"

class TravelerBookUI_HideTravelerPanel;
class TravelerUI_TravelerCountInfo;

/// All travelers there are: who has come, and who has yet to.
class TravelerBookUI : public UIBase {
public:
    FIELDS(TravelerBookUI, travelerCntInfo, favoriteCntTxt, travelerListPanel, travelers, invitedSlot, notInvitedSlot,
           notInvitedTitle, hideBtnObj, hideTravelerPanel, letterAlarmObj, giftAlarmObj)
    OPERATIONS(TravelerBookUI, OnClickShowCharacterHidePanel, OnClickHidePanelDone)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnUpdateUI(const UI::UIData&) override { SetData(); }

    void SetData();
    /// Closes for another screen. The lobby does not come back in between.
    void LeaveFor(E_UIType screen, UI::UIParam param = {});
    void OnClickShowCharacterHidePanel();
    void OnClickHidePanelDone();

private:
    void _AlarmUpdate();

    Ref<TravelerUI_TravelerCountInfo> travelerCntInfo;
    Ref<Text> favoriteCntTxt;
    Ref<ScrollView> travelers;
    Ref<Object> travelerListPanel, invitedSlot, notInvitedSlot, notInvitedTitle, hideBtnObj, letterAlarmObj,
        giftAlarmObj;
    Ref<TravelerBookUI_HideTravelerPanel> hideTravelerPanel;
};
