/*
 * Keeps one line in step with the main quest, refreshing it at creation and on each of three quest
 * messages.
 */
#include "game/lobby/notices/NoticeQuestUpdateInfo.h"

#include "game/lobby/notices/MainQuest.h"
#include "game/lobby/notices/MenuQuestGroup_Progress.h"
#include "game/quests/QuestElement.h"
#include "game/ui/UIManager.h"

COMPONENT(NoticeQuestUpdateInfo)

void NoticeQuestUpdateInfo::onCreate() {
    _Refresh();
    for (eMESSAGE_CODE code : {eMESSAGE_CODE::MenuNoticeQuestClear, eMESSAGE_CODE::MenuNoticeQuestComplete,
                               eMESSAGE_CODE::MenuNoticeQuestRewardComplete})
        _messages.Listen(code, this, &NoticeQuestUpdateInfo::_Refresh);
}

void NoticeQuestUpdateInfo::_Refresh() {
    Ref<QuestElement> quest = currentMainQuest();
    // The test for a quest comes first and guards the others. SetData runs even when the line is
    // hidden, and returns early without a quest.
    _questProgress->object().setShown(quest && !quest->IsMaxLevel && !quest->IsRewardComplete());
    _questProgress->SetData();
}

void NoticeQuestUpdateInfo::OnClickQuestUI() { UIManager::Instance().Show(E_UIType::QuestUI); }
