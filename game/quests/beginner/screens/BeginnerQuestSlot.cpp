/*
 * Fills a row from one quest and answers its buttons. Init stores the quest that the progress and
 * both clicks use later, so it has to come first. A claim goes through the controller, whose
 * onUpdate makes the open screen refill its rows.
 */
#include "game/quests/beginner/screens/BeginnerQuestSlot.h"

#include "game/quests/DefsShortcut.h"
#include "game/quests/beginner/BeginnerQuestController.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/quests/screens/QuestGauge.h"
#include "game/ui/UIManager.h"

COMPONENT(BeginnerQuestSlot)

void BeginnerQuestSlot::Init(BeginnerQuestElement& quest, int number) {
    _questElement = &quest;
    bool isDone = quest.IsRewardComplete();
    playQuest->setShown(quest.isOn);
    endQuest->setShown(!quest.isOn && isDone);
    // What is done ahead of its turn has its tick already.
    lockQuest->object().setShown(!quest.isOn && !isDone);
    lockQuest->setSprite(Asset<Sprite>::find(quest.IsClearQuest() ? "lobby/check" : "lobby/lock"));
    body->setAlpha(quest.isOn ? 1 : 0.75f);
    questIdxText->showPlain("{0}", number);
    descText->showPhrase(quest.QuestDesc());
    _ShowProgress();
    rewardBtn->show(quest.Reward());
    rewardBtn->setReady(quest.CanGetReward());
    rewardBtn->object().setShown(!isDone);
    // A locked step has its shortcut too, since it counts before its turn.
    shortcutBtn->setShown(!isDone && !quest.IsClearQuest() &&
                          DefsShortcut::IsShortCutQuest(quest.QuestType(), quest.QuestConditionId()));
}

void BeginnerQuestSlot::_ShowProgress() {
    const BeginnerQuestElement& quest = *_questElement;
    bool isClear = quest.IsClearQuest() || quest.IsRewardComplete();
    if (quest.IsBig()) { // one that is done has spent what it counted
        BigInteger target = quest.BigIntMaxCount(), count = isClear ? target : quest.BigIntCount();
        // The gauge is full at 1, so the rate is turned round: a rate of 0.25 fills it to 0.75.
        gauge->show(Phrase::plain("{0}/{1}", count, target), isClear ? 1 : 1 - quest.GetQuestRate(), isClear);
    } else if (quest.QuestType() == DefsQuest::E_QuestTermType::OnGamePlay) {
        gauge->show(Phrase("local_time_min", Phrase::plain("{0}/{1}", quest.Count(), quest.MaxCount())),
                    1 - quest.GetQuestRate(), isClear);
    } else if (quest.IsRewardComplete()) { // so has one about a material
        // Shows the target on both sides, such as 5/5, whatever count is left.
        gauge->show(Phrase::plain("{0}/{0}", quest.MaxCount()), 1, true);
    } else {
        gauge->show(quest);
    }
}

void BeginnerQuestSlot::OnClickGetReward() {
    // Holds on to the claimed quest, because GetQuestReward calls onUpdate, which refills rows and
    // may set _questElement anew before the celebration reads the reward.
    Ref<BeginnerQuestElement> quest = _questElement;
    if (quest && BeginnerQuestController::Instance()->GetQuestReward(*quest))
        ClaimButton::celebrate(quest->Reward(), rewardBtn->transform().position());
}

void BeginnerQuestSlot::OnClickBeginnerQuestShortCut() {
    UIManager::Instance().Close(E_UIType::BeginnerQuestUI);
    // The quest is captured by itself, so the jump does not read this row, whose screen has been
    // closed by then.
    GamePlayManager::Instance()->CallAfterDelay(
        0.2f, {_questElement,
               [quest = _questElement] { DefsShortcut::ShorcutQuest(quest->QuestType(), quest->QuestConditionId()); }});
}
