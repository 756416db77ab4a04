/*
 * Sets a slider from the count of the current main quest, once at the start and again on three
 * messages. The clear message also restarts the tween; the two others only set the value.
 */
#include "game/lobby/notices/MenuGroupQuest.h"

#include "engine/motion/TweenGroup.h"
#include "game/data/CSVDataManager.h"
#include "game/lobby/notices/MainQuest.h"
#include "game/quests/QuestElement.h"

COMPONENT(MenuGroupQuest)

void MenuGroupQuest::onStart() {
    _UpdateQuestState();
    _messages.Listen(eMESSAGE_CODE::MenuNoticeQuestClear, this, &MenuGroupQuest::_OnQuestStep);
    for (eMESSAGE_CODE code : {eMESSAGE_CODE::MenuNoticeQuestRewardComplete, eMESSAGE_CODE::MenuNoticeQuestComplete})
        _messages.Listen(code, this, &MenuGroupQuest::_UpdateQuestState);
}

void MenuGroupQuest::ShowQuest() {
    if (auto quest = currentMainQuest(); quest && !quest->IsMaxLevel)
        TweenGroup(_questGage->object(), "Play").restart();
}

void MenuGroupQuest::_OnQuestStep() {
    ShowQuest();
    _UpdateQuestState();
}

void MenuGroupQuest::_UpdateQuestState() {
    Ref<QuestElement> quest = currentMainQuest();
    // Once this is false the quest is known to exist, which the division below relies on.
    bool isOver =
        !quest || (quest->IsRewardComplete() && !CSVDataManager::Instance().GetQuestData(quest->QuestId() + 1));
    // Dividing by at least 1 avoids a division by zero; 3 of 4 gives 0.75.
    _questGage->setValue(isOver ? 0 : float(quest->Count()) / float(std::max(quest->MaxCount(), 1)));
}
