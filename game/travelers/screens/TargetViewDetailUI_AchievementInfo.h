#pragma once

#include "game/travelers/screens/TargetViewNotice.h"

/// That happiness has earned an achievement.
class TargetViewDetailUI_AchievementInfo : public TargetViewNotice {
public:
    FIELDS(TargetViewDetailUI_AchievementInfo)

private:
    void onEnable() override;
    void _OnAchievementComplete();
};
