/*
 * Shows how far one quest has come, hands out its reward and leads to where it can be done. Init
 * ties the slot to a quest, and UpdateInfo redraws it from that same object, so a change to the
 * quest shows only after another UpdateInfo. Until Init, redraws and taps do nothing.
 */
#include "game/events/kit/EventQuestSlot.h"

#include "game/events/EventWords.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/quests/DefsShortcut.h"
#include "game/quests/screens/ClaimButton.h"

COMPONENT(EventQuestSlot)

void EventQuestSlot::Init(EventQuestElement& questElement, bool isBingo) {
    _questElement = &questElement;
    _isBingo = isBingo;
    descText->showPhrase(questElement.QuestDesc());
    auto reward = EventController::QuestRewardOf(questElement.QuestId(), isBingo);
    getRewardBtn->show(EventController::GetEventRewardItemIcon(reward.rewardType, reward.rewardId),
                       reward.rewardAmount);
    // This first drawing already calls `onUpdate`, so a listener that wants it has to be set
    // before Init.
    UpdateInfo();
}

void EventQuestSlot::UpdateInfo() {
    if (!_questElement) return;
    const EventQuestElement& quest = *_questElement;
    // Big quests keep their numbers behind getters of their own.
    if (quest.IsBig()) {
        countText->showPlain("{0}/{1}", quest.BigIntCount(), quest.BigIntMaxCount());
    } else {
        const Phrase count = Phrase::plain("{0}/{1}", quest.Count(), quest.MaxCount());
        quest.QuestType() == DefsQuest::E_QuestTermType::OnGamePlay ? countText->show("local_time_min", count)
                                                                    : countText->showPhrase(count);
    }
    questSlider->setValue(1 - quest.GetQuestRate());
    getRewardBtn->setReady(quest.IsRewardWaiting());
    getRewardBtn->object().setShown(!quest.IsRewardComplete());
    compeleteObj->setShown(quest.IsRewardComplete());
    // The mark is for a quest still to be done: once it is cleared or its reward taken, there is
    // nowhere to lead.
    shortcutMark->setShown(!quest.IsClearQuest() && !quest.IsRewardComplete() &&
                           DefsShortcut::IsShortCutQuest(quest.QuestType(), quest.QuestConditionId()));
    onUpdate();
}

void EventQuestSlot::OnClickGetReward() {
    if (!object().findAbove<EventBaseUI>()->_CheckCanButtonAction() || !_questElement) return;
    // A tap with no reward waiting gives nothing.
    if (!_questElement->IsRewardWaiting()) return;
    // Looked up with the same flag as in Init, so what is announced is what the button showed.
    auto reward = EventController::QuestRewardOf(_questElement->QuestId(), _isBingo);
    Events::controller().GetEventQuestReward(*_questElement, _isBingo);
    EventController::TellOf(reward);
    ClaimButton::celebrate(Events::asReward(reward), getRewardBtn->transform().position());
    UpdateInfo();
}

void EventQuestSlot::OnClickEventQuestShortCut() {
    if (!_questElement) return;
    auto game = GamePlayManager::Instance();
    // The type and the id are copied into the callback, so it needs neither the slot nor the quest
    // when it runs 0.2 seconds later, after the screen below has been told to close.
    game->CallAfterDelay(0.2f, {&*game, [term = _questElement->QuestType(), id = _questElement->QuestConditionId()] {
                                    DefsShortcut::ShorcutQuest(term, id);
                                }});
    UIManager::Instance().Close(E_UIType::EventUI); // whatever lies on its table
}
