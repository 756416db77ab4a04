/*
 * Switches between the quests and the achievements and passes clicks on to the panel concerned.
 * Opening goes through OnClickBottomMenu, which fills the chosen tab, and closing lets go of the
 * main quest and of the hold on the notice. The shortcut and the help read the main quest from its
 * handler at the time of the click, so they need one to be there.
 */
#include "game/quests/screens/QuestUI.h"

#include "engine/store/Store.h"
#include "game/lobby/MenuUI.h"
#include "game/lobby/TopUI.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/quests/DefsShortcut.h"
#include "game/quests/QuestController.h"
#include "game/quests/QuestHandler.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/quests/daily/screens/DailyRequestUI.h"
#include "game/quests/screens/AchievementUI_Slot.h"
#include "game/quests/screens/QuestUI_Normal.h"
#include "game/tutorial/TutorialGate.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(QuestUI)

static const QuestElement& mainQuest() { return *QuestController::Instance()->QuestHandler()->GetQuest(); }

void QuestUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    // Forgets the tab of the last visit, or OnClickBottomMenu would take 0 for no change and fill
    // nothing.
    _bottomIdx = -1;
    OnClickBottomMenu(0);
}

void QuestUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    questNormal->RemoveQuestInfo();
    dailyQuest->CloseStart();
    _noQuestNotice.release();
    CheckTutorial();
}

bool QuestUI::BackKey() { return questNormal->CloseSkip() || UIBase::BackKey(); }

void QuestUI::OnClickBottomMenu(int idx) {
    // The new index is stored first, so if setOn below reports back through OnAchievementTab, that
    // call ends here.
    if (std::exchange(_bottomIdx, idx) == idx) return;
    bool isQuests = idx == 0;
    (isQuests ? questTab : achievementTab)->setOn(true);
    questPanel->setShown(isQuests);
    achievements->object().setShown(!isQuests);
    isQuests ? _ShowQuests() : AchievementUI_Slot::ShowAll(*achievements);
    // The empty Hold replaces the one taken for the achievements.
    _noQuestNotice = isQuests ? Hold() : hideQuestNotice();
}

void QuestUI::_ShowQuests() {
    _bMoveShortcut = false;
    guideToggle->setOn(TopUI::WantsQuestNoti());
    DailyRequestQuestController::Instance()->MarkDaySeen();
    questNormal->InitQuestInfo();
    dailyQuest->InitQuestInfo();
}

void QuestUI::OnClickGetReward() { questNormal->TakeReward(); }

void QuestUI::OnClickShorcutMenu() {
    if (std::exchange(_bMoveShortcut, true)) return;
    Close();
    DefsShortcut::ShorcutQuest(mainQuest().QuestType(), mainQuest().QuestConditionId());
    UIManager::Instance().menuUI->LeadBackTo(E_UIType::QuestUI);
}

void QuestUI::OnClickHelp() {
    // Stored only when the guide did open, not when the tutorial held it back.
    if (openGuide(mainQuest().QuestLinkedGuideId())) settings().set("QuestGuide", 1);
}

void QuestUI::OnClickGuideToggle(bool on) {
    // _ShowQuests sets the toggle to the stored wish, which must not count as a change by the
    // player.
    if (on == TopUI::WantsQuestNoti()) return;
    settings().set(TopUI::questGuideToggle, int(on));
    if (auto bar = UIManager::Instance().topUI) bar->ForceToSetQuestNoti(on);
}
