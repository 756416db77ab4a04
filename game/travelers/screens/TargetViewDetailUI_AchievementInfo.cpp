/*
 * Shows a notice when the message of a completed achievement comes in and the one found for
 * happiness levels still has its reward waiting.
 */
#include "game/travelers/screens/TargetViewDetailUI_AchievementInfo.h"

#include "game/quests/AchievementHandler.h"
#include "game/quests/QuestController.h"

COMPONENT(TargetViewDetailUI_AchievementInfo)

void TargetViewDetailUI_AchievementInfo::onEnable() {
    _messages.Listen(eMESSAGE_CODE::MenuNoticeAchievementComplete, this,
                     &TargetViewDetailUI_AchievementInfo::_OnAchievementComplete);
}

void TargetViewDetailUI_AchievementInfo::_OnAchievementComplete() {
    auto earned = QuestController::Instance()->AchivementHandler()->GetCompleteAchievement(
        DefsQuest::E_QuestTermType::HappyLevel);
    // The message carries no achievement, so one of another kind may have sent it.
    if (!earned || !earned->IsRewardWaiting()) return;
    _tfDesc->showPhrase(earned->ShortDesc());
    ShowInfo();
}
