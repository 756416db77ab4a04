#pragma once

#include "engine/ui/ListView.h"
#include "game/ui/UIBase.h"

/// All achievements on a page of their own.
class AchievementUI : public UIBase {
public:
    FIELDS(AchievementUI, achievements)
    OPERATIONS(AchievementUI, OnClickOpenQuest)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnClickOpenQuest();

private:
    void _OnServerStateChange();

    Ref<ListView> achievements;
};
