#pragma once

#include "engine/ui/Button.h"
#include "game/events/kit/EventBaseUI.h"

class CommonMoveRotatePanel;
class EventStage;

/// The game of Old Juniper's fair: goods on a great wheel, which the player buys with the event's main material.
class EventBaseExchangeRewardUI : public EventBaseUI {
public:
    FIELDS(EventBaseExchangeRewardUI, stageView, ratateRewardPanel, thisRectTr, adBtn, adGetTxt, canAdOpenCountTxt,
           characterDateObj, characterDateTxt)
    OPERATIONS(EventBaseExchangeRewardUI, OnClickGetAdReward, OnClickRateInfo, OnClickNextReward)

    void OnOpenStart(const UI::UIParam& param) override;
    bool BackKey() override { return UIBase::BackKey(); } ///< also from what was won
    void SetStartButtons() override;
    void Execute(float elapsed) override;
    void UpdateZodiacStar() override;
    void ShowRewards(const std::vector<DefsValue::EventRewardInfo>& rewards) override;

protected:
    void _UpdateEventMaterialInfo() override;

private:
    Routine OnClickGetAdReward();
    void OnClickRateInfo(int groupId);
    void OnClickNextReward(bool right);

    Ref<EventStage> stageView;
    Ref<CommonMoveRotatePanel> ratateRewardPanel;
    Ref<Object> thisRectTr; ///< turns as the wheel on the stage does
    Ref<Button> adBtn;
    Ref<LocalFont> adGetTxt, canAdOpenCountTxt, characterDateTxt;
    Ref<Object> characterDateObj; ///< while the traveler is only lent
    double _turnedAt = 0;
};
