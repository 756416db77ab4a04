/*
 * Shows its mark while the current main quest fits the set type and condition and is neither
 * cleared nor rewarded, and checks again on four quest messages.
 */
#include "game/quests/screens/QuestHighlightComponent.h"

#include "game/quests/QuestController.h"
#include "game/quests/QuestHandler.h"

COMPONENT(QuestHighlightComponent)

void QuestHighlightComponent::onEnable() {
    using enum eMESSAGE_CODE;
    for (eMESSAGE_CODE news :
         {MenuNoticeQuestClear, MenuNoticeQuestComplete, MenuNoticeQuestRewardComplete, QuestStart})
        _messages.Listen(news, this, &QuestHighlightComponent::_Refresh);
    // Messages sent while it was disabled were missed, so the state is read anew.
    _Refresh();
}

void QuestHighlightComponent::_Refresh() {
    auto quests = QuestController::Instance();
    // Without a controller, a handler or a quest the mark is hidden.
    Ref<QuestElement> quest = quests && quests->QuestHandler() ? quests->QuestHandler()->GetQuest() : nullptr;
    mark->setShown(quest && quest->QuestType() == _questTermType && !quest->IsClearQuest() &&
                   !quest->IsRewardComplete() && (_conditionId == 0 || _conditionId == quest->QuestConditionId()));
}
