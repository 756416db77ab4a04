/*
 * Shows the reward of one space in a bubble, and passes taps on to the board screen with the order
 * from Init.
 */
#include "game/events/boards/EventBoardMark.h"

#include "game/data/rules/Icons.h"
#include "game/events/EventWords.h"
#include "game/events/boards/EventBaseBoardUI.h"
#include "game/ui/Words.h"

COMPONENT(EventBoardMark)

void EventBoardMark::Init(int order) {
    _order = order;
    bubble->hide();
}

void EventBoardMark::ShowRewardInfo(const DefsValue::EventRewardInfo& reward) {
    rewardIconImg->setSprite(
        DefsFunc::GetEventRewardInfo(reward.rewardType, reward.rewardId, Events::controller().GetCurrentEventUIId())
            .icon);
    rewardAmountTxt->showPlain("×{0}", reward.rewardAmount);
    // An open bubble only changes its icon and amount, as after an upgrade, without playing the
    // reveal again.
    if (bubble->shown()) return;
    bubble->show();
    play(*bubble, "Reveal");
}

void EventBoardMark::OnClickSpace() { object().findAbove<EventBaseBoardUI>()->OnClickSpace(_order); }
