/*
 * Shows the main quest's progress as a notice when quest messages arrive. A quest that is already
 * complete on enabling gets its mark without a notice, and that mark then serves as the memory of
 * having been told.
 */
#include "game/travelers/screens/TargetViewDetailUI_QuestInfo.h"

#include "game/quests/QuestController.h"
#include "game/quests/QuestHandler.h"

COMPONENT(TargetViewDetailUI_QuestInfo)

static Ref<QuestElement> mainQuestInView() { return QuestController::Instance()->QuestHandler()->GetQuest(); }

void TargetViewDetailUI_QuestInfo::onEnable() {
    using enum eMESSAGE_CODE;
    // The controller is tested first, because mainQuestInView uses it unchecked.
    _objComplete->setShown(QuestController::Instance() && mainQuestInView() && mainQuestInView()->IsClearQuest());
    _messages.Listen(MenuNoticeQuestClear, this, &TargetViewDetailUI_QuestInfo::_UpdateQuestState);
    for (auto code : {MenuNoticeQuestRewardComplete, MenuNoticeQuestComplete})
        _messages.Listen(code, this, &TargetViewDetailUI_QuestInfo::_OnQuestComplete);
}

void TargetViewDetailUI_QuestInfo::_OnQuestComplete() {
    if (mainQuestInView() && mainQuestInView()->IsRewardWaiting()) _UpdateQuestState();
}

void TargetViewDetailUI_QuestInfo::_UpdateQuestState() {
    auto quest = mainQuestInView();
    if (!quest || quest->IsRewardComplete()) return;
    // Must be read before the mark is set below, or a quest just completed would count as told and
    // never open the notice.
    const bool wasTold = quest->IsClearQuest() && _objComplete->shown();
    _questGage->setValue(1 - quest->GetQuestRate());
    _objComplete->setShown(quest->IsClearQuest());
    _tfDesc->showPhrase(quest->ShortDesc());
    if (!wasTold) ShowInfo();
}
