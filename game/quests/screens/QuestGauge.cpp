/*
 * Draws a count as a bar and as text, whose colour tells whether the quest is complete.
 */
#include "game/quests/screens/QuestGauge.h"

#include "game/quests/QuestElement.h"

COMPONENT(QuestGauge)

void QuestGauge::show(const QuestElement& quest) {
    // The bar gets the complement of the rate: 0.25 sets it to 0.75.
    show(Phrase::plain("{0}/{1}", quest.Count(), quest.MaxCount()), 1 - quest.GetQuestRate(), quest.IsClearQuest());
}

void QuestGauge::show(const Phrase& count, float ratio, bool isComplete) {
    bar->setValue(ratio);
    countTxt->showPhrase(count);
    countTxt->font()->setColor(isComplete ? completeColor : progressColor);
}
