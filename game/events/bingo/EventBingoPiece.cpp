/*
 * Draws one cell of the bingo board from its quest, and passes clicks and taken rewards on to the
 * screen above it, which it must be placed under.
 */
#include "game/events/bingo/EventBingoPiece.h"

#include "game/events/bingo/EventBaseBingoUI.h"
#include "game/quests/EventQuestElement.h"

COMPONENT(EventBingoPiece)

void EventBingoPiece::Init(EventQuestElement& quest, int slotNum) {
    _questElement = &quest;
    _slotNum = slotNum;
    rewardIcon->setSprite(quest.GetQuestIcon());
    UpdateInfo();
}

void EventBingoPiece::UpdateInfo() {
    if (!_questElement) return;
    const EventQuestElement& quest = *_questElement;
    bool isTaken = quest.IsRewardComplete();
    notGetBg->setShown(!isTaken && !quest.IsClearQuest());
    canGetBg->setShown(quest.IsRewardWaiting());
    rewardIcon->object().setShown(!isTaken);
    // The slider shows what is left to do: a rate of 0.25 gives 0.75.
    questSlider->setValue(1 - quest.GetQuestRate());
    get<Button>()->setInteractable(!isTaken);
    // Sent at each update, not just the first, so the screen has to bear repeats.
    if (isTaken) object().findAbove<EventBaseBingoUI>()->UpdateEventBingoPieceState(_slotNum);
}

void EventBingoPiece::OnClickShowEventQuestInfo() {
    object().findAbove<EventBaseBingoUI>()->OnClickShowEventQuestInfo(*this);
}
