#pragma once

#include "game/events/boards/EventBaseBoardUI.h"

/// Once around the lake, again and again. What its spaces pay fills a box in the middle of it.
class EventBaseMonopolyUI : public EventBaseBoardUI {
public:
    FIELDS(EventBaseMonopolyUI, eventEndBoxRewardImg, eventEndBoxText, eventEndBoxBar, endBoxRateBtn)
    OPERATIONS(EventBaseMonopolyUI, OnClickGetEndBoxReward, OnClickEndBoxRateinfo)

    bool BackKey() override { return UIBase::BackKey(); } ///< also from what was won
    void SetEventSpecialDecoInfo() override;
    void OnClickGetEndBoxReward();
    void OnClickEndBoxRateinfo();

private:
    class MonopolyBoard& _Lake() const;
    bool _GoesOnAtOnce() const override { return true; }
    BoardRules::BoxImage _BoxImage(bool isEnd, Event_Grade_Type grade) const override {
        return EventController::GetCurrentMonopolyBoxImage(uiEventId, isEnd, grade);
    }
    int _RateGroup(const Space& space) const override { return space.reward.grade; }
    void _SetBoardTitleText() override;
    void _UpdateEventMaterialInfo() override;
    bool _IsDecoWaiting() const override;

    Ref<Image> eventEndBoxRewardImg;
    Ref<LocalFont> eventEndBoxText;
    Ref<Slider> eventEndBoxBar;
    Ref<Object> endBoxRateBtn;
};
