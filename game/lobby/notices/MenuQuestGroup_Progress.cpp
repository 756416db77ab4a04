/*
 * Fills a line from the current main quest; without a quest everything stays as it was.
 */
#include "game/lobby/notices/MenuQuestGroup_Progress.h"

#include "game/framework/localization/LocalFont.h"
#include "game/lobby/notices/MainQuest.h"
#include "game/quests/QuestElement.h"

COMPONENT(MenuQuestGroup_Progress)

void MenuQuestGroup_Progress::SetData() {
    Ref<QuestElement> quest = currentMainQuest();
    if (!quest) return;
    _tfDesc->showPhrase(quest->ShortDesc());
    _tfCount->showPlain("{0}/{1}", quest->Count(), quest->MaxCount());
    // A goal of 0 is divided by as 1; 2 of 5 fills the bar to 0.4.
    _bar->setValue(float(quest->Count()) / float(std::max(quest->MaxCount(), 1)));
    _doneBtn->setShown(quest->IsClearQuest());
    _naviBtn->setShown(!quest->IsClearQuest());
}
