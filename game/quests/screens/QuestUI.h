#pragma once

#include "engine/ui/ListView.h"
#include "engine/ui/Toggle.h"
#include "game/ui/UIBase.h"

class DailyRequestUI;
class QuestUI_Normal;

/// The player's goals: the main quest and the requests of the day, and on a second tab the achievements.
class QuestUI : public UIBase {
public:
    FIELDS(QuestUI, questPanel, achievements, questTab, achievementTab, questNormal, dailyQuest, guideToggle)
    OPERATIONS(QuestUI, OnAchievementTab, OnClickGetReward, OnClickShorcutMenu, OnClickHelp, OnClickGuideToggle,
               OnClickClose)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    /// Closes the question about skipping first.
    bool BackKey() override;

    /// 0 are the quests, 1 the achievements.
    void OnClickBottomMenu(int idx);
    void OnAchievementTab(bool on) { OnClickBottomMenu(on); }
    void OnClickClose() { Close(); }
    void OnClickGetReward();
    void OnClickShorcutMenu();
    void OnClickHelp();
    void OnClickGuideToggle(bool on);

private:
    void _ShowQuests();

    Ref<Object> questPanel;
    Ref<ListView> achievements;
    Ref<Toggle> questTab, achievementTab, guideToggle;
    Ref<QuestUI_Normal> questNormal;
    Ref<DailyRequestUI> dailyQuest;
    int _bottomIdx = -1;
    Hold _noQuestNotice;         ///< beside the achievements
    bool _bMoveShortcut = false; ///< one was taken: a second tap does nothing
};
