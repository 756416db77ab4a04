/*
 * Binds a list row to one AchievementElement and redraws it when that element reports an update.
 * ShowAll hands the elements to the rows through Init, which subscribes _onUpdateInfo and calls it
 * once for the first drawing, and Release undoes the subscription. A click on the reward acts on
 * the bound element.
 */
#include "game/quests/screens/AchievementUI_Slot.h"

#include "game/data/tables/AchievementData.h"
#include "game/quests/AchievementHandler.h"
#include "game/quests/QuestController.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/quests/screens/QuestGauge.h"
#include "game/ui/words/Server.h"

COMPONENT(AchievementUI_Slot)

static AchievementHandler& achievements() { return *QuestController::Instance()->AchivementHandler(); }

void AchievementUI_Slot::ShowAll(ListView& list) {
    auto& all = achievements().GetAchivementElementList();
    list.show(int(all.size()), {QuestController::Instance(), [&all](Object& row, int index) {
                                    row.get<AchievementUI_Slot>()->Init(all[size_t(index)]);
                                }});
    auto waiting = std::ranges::find_if(all, &QuestElement::IsRewardWaiting);
    // Without a waiting reward the list starts at row 0; if the third element is the first to
    // wait, it goes to row 2. An empty list has no row to go to.
    if (!all.empty()) list.goTo(waiting == all.end() ? 0 : int(waiting - all.begin()), true);
}

void AchievementUI_Slot::Init(AchievementElement& element) {
    // The row may have shown another element, which would otherwise go on redrawing it.
    Release();
    _element = &element;
    element.onUpdate.add(this, &AchievementUI_Slot::_onUpdateInfo);
    _onUpdateInfo();
}

void AchievementUI_Slot::Release() {
    if (_element) _element->onUpdate.remove(this, &AchievementUI_Slot::_onUpdateInfo);
    _element = nullptr;
}

void AchievementUI_Slot::_onUpdateInfo() {
    const AchievementElement& quest = *_element;
    bool isFinished = quest.IsRewardComplete();
    icon->setSprite(quest.GetQuestIcon());
    // Step 2 reads as level 3; a finished ladder shows its name alone.
    if (isFinished)
        titleTxt->showPhrase(quest.QuestName());
    else
        titleTxt->showPlain("{0} {1}", quest.QuestName(), Phrase::level(quest.Step() + 1));
    descTxt->showPhrase(quest.QuestDesc());
    gauge->show(quest);
    rewardBtn->show(quest.AchievementData().Reward());
    rewardBtn->setReady(quest.IsRewardWaiting());
    rewardBtn->object().setShown(!isFinished);
    completeMark->setShown(isFinished);
}

void AchievementUI_Slot::OnClickGetReward() {
    if (!_element || !_element->IsRewardWaiting()) return;
    if (!isOnlineOrTell()) return;
    // Celebrates the reward as it stands before the claim is made.
    ClaimButton::celebrate(_element->AchievementData().Reward(), rewardBtn->transform().position());
    achievements().GetRewardQuest(_element->QuestType(), &rewardBtn->object());
}
