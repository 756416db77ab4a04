#include "game/events/boards/EventBoardMark.h"

#include "game/events/EventController.h"
#include "game/events/boards/EventBaseBoardUI.h"
#include "game/ui/Words.h"

COMPONENT(EventBoardMark)

void EventBoardMark::Init(int order, const DefsValue::EventRewardInfo& reward) {
    _order = order;
    bubble->hide();
    rewardIconImg->setSprite(EventController::GetEventRewardItemIcon(reward.rewardType, reward.rewardId));
    rewardAmountTxt->showPlain("x{0}", reward.rewardAmount);
}

void EventBoardMark::ShowRewardInfo() {
    if (bubble->shown()) return;
    bubble->show();
    play(*bubble, "Reveal");
}

void EventBoardMark::OnClickSpace() { object().findAbove<EventBaseBoardUI>()->OnClickSpace(_order); }
